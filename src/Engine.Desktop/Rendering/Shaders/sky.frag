in vec3 Ray;
in vec3 Clear;
#ifndef STUDIO
in vec3 BrightCloud;
in vec2 FromSun;
#endif
uniform sampler2D SkyMap; // r: clouds, g: stars, b and a: how the clouds thin out along x and z
out vec4 Picture;

#ifndef STUDIO
float spot(vec2 middle, float radius) {
    vec2 away = (FromSun - middle) / radius;
    return max(1.0 - dot(away, away), 0.0);
}

// The moon with its dark plains, or the sun, and the glow of the air around them.
vec3 discAndGlow() {
    float square = dot(FromSun, FromSun);
#ifdef STARS
    float plains = spot(vec2(-0.3, 0.35), 0.42) + spot(vec2(0.25, 0.42), 0.3) + spot(vec2(0.45, 0.02), 0.28) + spot(vec2(-0.5, -0.15), 0.33)
        + spot(vec2(-0.12, -0.4), 0.22);
    vec3 face = vec3(0.95, 1.0, 1.08) * ((1.25 - 0.35 * square) * (1.0 - 0.55 * min(plains, 1.0)));
    vec3 glow = vec3(0.5, 0.62, 0.9) * (0.3 / (1.0 + square * 0.9) + 0.04 / (1.0 + square * 0.04));
    return mix(glow, face, clamp((1.0 - square) * 9.0, 0.0, 1.0));
#else
    float disc = clamp((0.8 - square) * 3.0, 0.0, 1.0);
    return SunColor.rgb * (disc * disc * 7.0 + 2.0 / (1.0 + square * 1.2) + 0.22 / (1.0 + square * 0.04));
#endif
}
#endif

void main() {
    vec3 color = Clear;
#ifndef STUDIO
    vec3 direction = normalize(Ray);
    float up = max(direction.y, 0.0);
    vec2 dome = direction.xz / (up + 0.1);
    #ifdef STARS
    color += vec3(texture(SkyMap, dome * 0.9).g * SunDirection.w * up * 1.5);
    #endif

    // Thin high clouds, lit from the sun's side.
    vec4 clouds = texture(SkyMap, dome * 0.11 + vec2(SunColor.w * 0.0004, 0.0));
    float cover = smoothstep(0.78 - SkyZenith.w * 0.55, 1.0 - SkyZenith.w * 0.2, clouds.r) * min(up * 6.0, 1.0);
    float lit = clamp(0.55 + dot(clouds.ba * 2.0 - 1.0, SunDirection.xz), 0.0, 1.0);
    color = mix(color, mix(CoolHorizon.rgb * 0.85, BrightCloud, lit), cover * 0.85);
    color += discAndGlow() * (1.0 - 0.6 * cover);
#endif
#ifdef TONE
    Picture = vec4(withGrain(toneCurve(color), gl_FragCoord.xy), 1.0);
#else
    Picture = vec4(color, 0.0001); // as far as it gets
#endif
}
