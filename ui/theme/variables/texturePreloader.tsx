import { useEffect } from 'react';
import { nextFrame } from '#runtime/facets/frames';
import { useFacetState } from '#runtime/facets/hooks';

interface TexturePreloaderProps {
  /** Css images, such as `url("frame.png")`. */
  textures: readonly string[];
  chunkSize?: number;
}

/** Keeps textures in use, so that a control never waits for one; loads a few in each frame. */
export function TexturePreloader({ textures, chunkSize = 5 }: TexturePreloaderProps) {
  const [backgroundImage, setBackgroundImage] = useFacetState('');
  useEffect(() => {
    let cancelFrame: (() => void) | undefined;
    const load = (count: number) => {
      setBackgroundImage(textures.slice(0, count).join(', '));
      if (count < textures.length) cancelFrame = nextFrame(() => load(count + chunkSize));
    };
    load(chunkSize);
    return () => {
      cancelFrame?.();
      setBackgroundImage('');
    };
  }, [textures, chunkSize, setBackgroundImage]);
  return <fast-div id="preload-textures" style={{ width: '0', height: '0', backgroundImage }} />;
}
