// Another number between 0 and 1 for each pixel of the screen, evenly spread.
float speckle() { return fract(52.98 * fract(dot(gl_FragCoord.xy, vec2(.0671, .00584)))); }
