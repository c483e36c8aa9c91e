// The last pass: smooths edges, lays glow and speed blur over the picture, and turns light into what the screen shows.
#ifdef GL_ARB_derivative_control
// Plain derivatives may be the same for a whole square of four pixels, and edges would turn into rows of dots.
#define dFdx dFdxFine
#define dFdy dFdyFine
#endif
in vec2 Place;
#if defined(SMOOTH) && defined(DIM) && defined(SHARP)
#define SAMPLES
uniform sampler2DMS Source;
#else
uniform sampler2D Source;
#endif
uniform sampler2D Blurred; // from rush.frag
uniform sampler2D Glow;
out vec4 Picture;

float weight(vec3 light) {
    float sum = dot(light, vec3(0.35, 0.5, 0.15));
    return sum / (1.0 + sum);
}

void main() {
    ivec2 pixel = ivec2(gl_FragCoord.xy);
#ifdef SAMPLES
    vec4 source = joined(Source, pixel);
#else
    vec4 source = texelFetch(Source, pixel, 0);
#endif
    vec3 color = source.rgb;
#if defined(MIDDLE) || defined(JAGGED) && !defined(BLUR)
    // Pixels are shaded in squares of four, so the derivatives give one neighbour along each axis without a look-up.
    vec2 odd = vec2(pixel & 1);
    vec2 outward = (odd * 2.0 - 1.0) * vec2(dFdx(odd.x), dFdy(odd.y));
    vec4 innerX = source - dFdx(source) * outward.x, outerX = texelFetch(Source, pixel + ivec2(outward.x, 0), 0);
    vec4 innerY = source - dFdy(source) * outward.y, outerY = texelFetch(Source, pixel + ivec2(0, outward.y), 0);
    float here = weight(color);
    vec2 slope = abs(vec2(weight(outerX.rgb), weight(outerY.rgb)) - here + vec2(dFdx(here), dFdy(here)) * outward);
    float steep = slope.x + slope.y;
    // Blends along the edge, from the neighbours that are read already: filtered look-ups would double the cost of the pass.
    vec3 along = ((innerY.rgb + outerY.rgb) * slope.x + (innerX.rgb + outerX.rgb) * slope.y) * (0.5 / max(steep, 0.001));
    float edge = clamp(steep * 20.0 - 0.7, 0.0, 0.7);
    color = mix(color, along, edge);
#endif
#ifdef GLOW
    color += unpackedGlow(textureLod(Glow, gl_FragCoord.xy * Screen.zw, 0.0).rgb);
#endif
    vec3 shown = onScreen(color, Place);
#ifdef BLUR
    vec2 place = gl_FragCoord.xy / 3.0;
    ivec2 small = ivec2(place);
    // Three plain look-ups are as smooth as a filtered one, and cheaper.
    ivec2 next = ivec2(place * 2.0 - vec2(small) - 0.5);
    vec4 blurred = texelFetch(Blurred, small, 0);
    blurred = (blurred + texelFetch(Blurred, ivec2(next.x, small.y), 0) + texelFetch(Blurred, ivec2(small.x, next.y), 0)) / 3.0;
    float share = source.a > 0.00001 ? blurred.a : 0.0;
    #ifdef JAGGED
    // The small copy is smooth, and takes the jags out of edges.
    vec3 off = abs(blurred.rgb - shown);
    share = max(share, clamp((off.r + off.g + off.b) / (blurred.g + shown.g + 0.1) * 5.0 - 0.8, 0.0, 0.6));
    #endif
    #ifdef MIDDLE
    // The viewer's car stays sharp: the filter above has smoothed its edges.
    float nearest = min(min(innerX.a, outerX.a), min(innerY.a, outerY.a));
    share *= source.a <= 0.0 ? 0.0 : nearest > 0.0 ? 1.0 : 1.0 - edge;
    #endif
    shown = mix(shown, blurred.rgb, share);
#endif
    Picture = vec4(withGrain(shown, gl_FragCoord.xy), 1.0);
}
