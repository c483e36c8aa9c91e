// What every shader knows about the frame. FrameData.cs has the same fields in the same order.
layout(std140) uniform Frame {
    mat4 ViewProjection;
    mat4 ShadowMatrix;
    vec4 Eye;           // w: fog density
    vec4 SunDirection;  // w: darkness, 0 by day to 1 at night
    vec4 SunColor;      // w: real seconds
    vec4 SkyZenith;
    vec4 SkyHorizon;
    vec4 GroundLight;
    vec4 RayRight;      // from the eye to the right edge of the picture, at distance 1
    vec4 RayUp;
    vec4 RayForward;
};

// The light of the sky from a direction, without clouds and the sun's disc.
vec3 skyLight(vec3 direction) {
    float low = 1.0 - max(direction.y, 0.0);
    low *= low;
    float glow = max(dot(direction, SunDirection.xyz), 0.0);
    glow *= glow;
    glow *= glow;
    return mix(SkyZenith.rgb, SkyHorizon.rgb, low * low) + SunColor.rgb * (glow * glow * 0.12);
}

// From light to what the screen shows.
vec3 toneCurve(vec3 light) {
    vec3 curved = light * (2.51 * light + 0.03) / (light * (2.43 * light + 0.59) + 0.14);
    return sqrt(clamp(curved, 0.0, 1.0));
}
