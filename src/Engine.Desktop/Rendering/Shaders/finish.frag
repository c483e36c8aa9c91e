// The last pass: smooths edges, adds the glow, and turns light into what the screen shows.
in vec2 Place;
uniform sampler2D Source;
uniform sampler2D Glow;
uniform sampler2D Rushing;
uniform float GlowStrength;
out vec4 Picture;

float weight(vec3 light) {
    float sum = dot(light, vec3(0.35, 0.5, 0.15));
    return sum / (1.0 + sum);
}

void main() {
    ivec2 pixel = ivec2(gl_FragCoord.xy);
    vec2 at = gl_FragCoord.xy * Screen.zw;
    vec4 here = texelFetch(Source, pixel, 0);
    vec3 color = here.rgb;
#ifdef JAGGED
    // Pixels are shaded in squares of four, so the derivatives give one neighbour along each axis without a look-up.
    vec2 odd = vec2(pixel & 1);
    vec2 outward = (odd * 2.0 - 1.0) * vec2(dFdx(odd.x), dFdy(odd.y));
    vec3 innerX = color - dFdx(color) * outward.x, outerX = texelFetch(Source, pixel + ivec2(outward.x, 0), 0).rgb;
    vec3 innerY = color - dFdy(color) * outward.y, outerY = texelFetch(Source, pixel + ivec2(0, outward.y), 0).rgb;
    vec2 slope = abs(vec2(weight(outerX) - weight(innerX), weight(outerY) - weight(innerY)));
    float steep = slope.x + slope.y;
    // Blends along the edge, from the neighbours that are read already: filtered look-ups would double the cost of the pass.
    vec3 along = ((innerY + outerY) * slope.x + (innerX + outerX) * slope.y) * (0.5 / max(steep, 0.001));
    color = mix(color, along, clamp(steep * 20.0 - 0.7, 0.0, 0.7));
#endif
#ifdef RUSH
    vec4 rushing = texture(Rushing, at);
    color = mix(color, rushing.rgb, smoothstep(0.001, 0.006, rushing.a) * here.a);
#endif
#ifdef BLOOM
    color += texture(Glow, at).rgb * GlowStrength;
#endif
    color *= 1.0 - 0.16 * dot(Place, Place) * 0.5;
    Picture = vec4(withGrain(toneCurve(color), gl_FragCoord.xy), 1.0);
}
