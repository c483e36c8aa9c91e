// What every shader knows about the frame. FrameData.cs has the same fields in the same order.
layout(std140) uniform Frame {
    mat4 ViewProjection;
    mat4 ShadowMatrix;
    vec4 Eye;           // w: fog density
    vec4 SunDirection;  // w: darkness, 0 by day to 1 at night
    vec4 SunColor;      // w: real seconds
    vec4 SkyZenith;     // w: clouds
    vec4 SkyHorizon;    // w: strength of reflections
    vec4 GroundLight;
    vec4 RayRight;      // from the eye to the right edge of the picture, at distance 1
    vec4 RayUp;
    vec4 RayForward;
    vec4 Screen;        // width, height, 1 / width, 1 / height
    vec4 LampsAcross;   // from x, z and 1 to the place in the map of lamp light
    vec4 LampsAlong;
};

#ifdef STUDIO
// A dark room with three long soft lights under its ceiling. What is blurred more gets softer edges.
vec3 surroundingLight(vec3 direction, float blur) {
    float wall = clamp(direction.y * 0.6 + 0.5, 0.0, 1.0);
    vec3 light = mix(GroundLight.rgb, SkyZenith.rgb, wall);
    light += SkyHorizon.rgb * clamp(1.0 - abs(direction.y - 0.06) / (0.07 + blur), 0.0, 1.0);
    vec2 ceiling = direction.xz / max(direction.y, 0.05);
    float soft = 0.05 + blur * 1.5;
    vec3 across = smoothstep(0.26 + soft, 0.26 - soft * 0.5, abs(vec3(ceiling.x - 1.5, ceiling.x, ceiling.x + 1.5)));
    float along = smoothstep(2.6 + soft, 2.6 - soft, abs(ceiling.y));
    float lamps = dot(across, vec3(1.0, 0.7, 1.0)) * along * smoothstep(0.05, 0.2, direction.y);
    return light + SunColor.rgb * lamps * (1.6 / (1.0 + blur * 3.0));
}
#else
// The light of the sky from a direction, without clouds and the sun's disc.
vec3 skyLight(vec3 direction) {
    float low = 1.0 - max(direction.y, 0.0);
    low *= low;
    float toSun = max(dot(direction, SunDirection.xyz), 0.0);
    float wide = toSun * toSun;
    float near = wide * wide;
    near *= near * near;
    // The horizon is warm on the sun's side and cool on the other.
    vec3 horizon = mix(mix(SkyHorizon.rgb, SkyZenith.rgb, 0.45), SkyHorizon.rgb, 0.25 + 0.75 * wide);
    return mix(SkyZenith.rgb, horizon, low * low) + SunColor.rgb * (near * 0.16 + wide * low * 0.05);
}

// What a surface mirrors: the sky, the ground, and a horizon that is the sharper the smoother the surface is.
vec3 surroundingLight(vec3 direction, float blur) {
    float above = clamp(direction.y / (0.06 + blur) + 0.5, 0.0, 1.0);
    return mix(GroundLight.rgb * 0.55, skyLight(direction), above);
}
#endif

// From light to what the screen shows.
vec3 toneCurve(vec3 light) {
    vec3 curved = light * (2.51 * light + 0.03) / (light * (2.43 * light + 0.59) + 0.14);
    // The curve takes colour out of bright things; some of it is given back.
    curved = mix(vec3(dot(curved, vec3(0.25, 0.6, 0.15))), curved, 1.07);
    return sqrt(clamp(curved, 0.0, 1.0));
}

// Breaks up the steps that 8 bits leave in a smooth sky.
vec3 withGrain(vec3 shown, vec2 pixel) {
    float grain = fract(52.9829189 * fract(dot(pixel, vec2(0.06711056, 0.00583715))));
    return shown + (grain - 0.5) / 255.0;
}
