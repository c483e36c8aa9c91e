in vec2 Place;
uniform sampler2D SkyMap; // r: clouds, g: stars
out vec4 Picture;

void main() {
    vec3 direction = normalize(RayForward.xyz + RayRight.xyz * Place.x + RayUp.xyz * Place.y);
#ifdef STUDIO
    vec3 color = mix(GroundLight.rgb, SkyZenith.rgb, clamp(direction.y * 0.6 + 0.5, 0.0, 1.0));
#else
    vec3 color = skyLight(direction);
    vec3 toSun = SunDirection.xyz;
    float close = dot(direction, toSun);
    float up = max(direction.y, 0.0);
    vec2 dome = direction.xz / (up + 0.1);

    if (SunDirection.w > 0.0) color += vec3(texture(SkyMap, dome * 0.9).g * SunDirection.w * up * 1.5);
    float disc = smoothstep(0.99945, 0.9997, close);
    color += SunColor.rgb * disc * mix(7.0, 3.0, SunDirection.w);

    // Thin high clouds, lit from the sun's side.
    vec2 drift = dome * 0.11 + vec2(SunColor.w * 0.0004, 0.0);
    float thick = texture(SkyMap, drift).r;
    float toward = texture(SkyMap, drift + toSun.xz * 0.012).r;
    float cover = smoothstep(0.78 - SkyZenith.w * 0.55, 1.0 - SkyZenith.w * 0.2, thick) * smoothstep(0.0, 0.16, up);
    float glow = max(close, 0.0);
    glow *= glow;
    vec3 shade = mix(SkyZenith.rgb, SkyHorizon.rgb, 0.45) * 0.85;
    vec3 bright = SkyHorizon.rgb * 0.55 + SunColor.rgb * (0.12 + 0.5 * glow * glow);
    color = mix(color, mix(shade, bright, clamp(0.55 + (thick - toward) * 4.0, 0.0, 1.0)), cover * 0.85);
#endif
#ifdef TONE
    Picture = vec4(withGrain(toneCurve(color), gl_FragCoord.xy), 1.0);
#else
    Picture = vec4(color, 1.0);
#endif
}
