// The last pass: smooths edges, adds the glow, and turns light into what the screen shows.
in vec2 Place;
uniform sampler2D Source;
uniform sampler2D Glow;
uniform sampler2D WideGlow;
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
    float up = weight(texelFetch(Source, pixel + ivec2(0, 1), 0).rgb);
    float down = weight(texelFetch(Source, pixel - ivec2(0, 1), 0).rgb);
    float right = weight(texelFetch(Source, pixel + ivec2(1, 0), 0).rgb);
    float left = weight(texelFetch(Source, pixel - ivec2(1, 0), 0).rgb);
    vec2 slope = vec2(right - left, up - down);
    float steep = abs(slope.x) + abs(slope.y);
    if (steep > 0.06) {
        vec2 along = vec2(-slope.y, slope.x) * (0.75 / length(slope)) * Screen.zw;
        color = (texture(Source, at + along).rgb + texture(Source, at - along).rgb) * 0.5;
    }
#endif
#ifdef RUSH
    vec4 rushing = texture(Rushing, at);
    color = mix(color, rushing.rgb, smoothstep(0.001, 0.006, rushing.a) * here.a);
#endif
#ifdef BLOOM
    color += (texture(Glow, at).rgb * 0.6 + texture(WideGlow, at).rgb * 0.5) * GlowStrength;
#endif
    color *= 1.0 - 0.16 * dot(Place, Place) * 0.5;
    Picture = vec4(withGrain(toneCurve(color), gl_FragCoord.xy), 1.0);
}
