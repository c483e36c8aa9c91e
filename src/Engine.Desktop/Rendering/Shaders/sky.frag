in vec3 Ray;
in vec3 Clear;
#ifndef STUDIO
in vec3 BrightCloud;
#endif
uniform sampler2D SkyMap; // r: clouds, g: stars, b and a: how the clouds thin out along x and z
out vec4 Picture;

void main() {
    vec3 color = Clear;
#ifndef STUDIO
    vec3 direction = normalize(Ray);
    float up = max(direction.y, 0.0);
    vec2 dome = direction.xz / (up + 0.1);
    #ifdef STARS
    color += vec3(texture(SkyMap, dome * 0.9).g * SunDirection.w * up * 1.5);
    #endif
    float disc = clamp((dot(direction, SunDirection.xyz) - 0.99945) * 4000.0, 0.0, 1.0);
    color += SunColor.rgb * (disc * disc * mix(7.0, 3.0, SunDirection.w));

    // Thin high clouds, lit from the sun's side.
    vec4 clouds = texture(SkyMap, dome * 0.11 + vec2(SunColor.w * 0.0004, 0.0));
    float cover = smoothstep(0.78 - SkyZenith.w * 0.55, 1.0 - SkyZenith.w * 0.2, clouds.r) * min(up * 6.0, 1.0);
    float lit = clamp(0.55 + dot(clouds.ba * 2.0 - 1.0, SunDirection.xz), 0.0, 1.0);
    color = mix(color, mix(CoolHorizon.rgb * 0.85, BrightCloud, lit), cover * 0.85);
#endif
#ifdef TONE
    Picture = vec4(withGrain(toneCurve(color), gl_FragCoord.xy), 1.0);
#else
    Picture = vec4(color, 1.0);
#endif
}
