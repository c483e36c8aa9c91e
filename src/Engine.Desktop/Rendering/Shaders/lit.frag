in vec3 WorldPosition;
in vec3 WorldNormal;
in vec3 ShadowPosition;
in vec2 MapUv;
in vec4 VertexColor;

uniform vec4 BaseColor;
uniform vec4 Emission;
uniform vec2 Gloss; // metallic, smoothness
uniform sampler2D BaseMap;
uniform sampler2DShadow ShadowMap;

out vec4 Picture;

float sunlight(vec3 normal) {
    float facing = dot(normal, SunDirection.xyz);
    if (facing <= 0.0) return 0.0;
    vec3 inMap = ShadowPosition * 0.5 + 0.5;
    vec2 edge = abs(ShadowPosition.xy);
    float inside = clamp((1.0 - max(edge.x, edge.y)) * 8.0, 0.0, 1.0);
    inMap.z -= 0.0012;
    return facing * mix(1.0, texture(ShadowMap, inMap), inside);
}

void main() {
    vec4 map = texture(BaseMap, MapUv);
    vec4 base = BaseColor * VertexColor * vec4(map.rgb * map.rgb, map.a);
#ifdef ALPHA_TESTED
    if (base.a < 0.5) discard;
#endif
    vec3 fromEye = WorldPosition - Eye.xyz;
    float distance = length(fromEye);
    vec3 view = fromEye / distance;
    vec3 normal = normalize(gl_FrontFacing ? WorldNormal : -WorldNormal);

    float sun = sunlight(normal);
    vec3 light = SunColor.rgb * sun + mix(GroundLight.rgb, SkyZenith.rgb, normal.y * 0.5 + 0.5);

    float metallic = Gloss.x, smoothness = Gloss.y;
    float away = 1.0 - max(-dot(view, normal), 0.0);
    float grazing = away * away;
    grazing *= grazing * away;
    vec3 mirror = mix(vec3(0.04), base.rgb, metallic);
    mirror += (vec3(max(smoothness, 0.04)) - min(mirror, vec3(smoothness))) * grazing;

    vec3 bounced = reflect(view, normal);
    vec3 surroundings = bounced.y < 0.0 ? mix(SkyHorizon.rgb, GroundLight.rgb, min(-bounced.y * 4.0, 1.0)) : skyLight(bounced);
    float highlight = max(dot(bounced, SunDirection.xyz), 0.0);
    highlight = pow(highlight, 8.0 + 500.0 * smoothness * smoothness) * (1.0 + 12.0 * smoothness);

    vec3 color = base.rgb * (1.0 - metallic) * light
        + mirror * (surroundings * smoothness + SunColor.rgb * highlight * min(sun * 4.0, 1.0) * smoothness)
        + Emission.rgb;
    float alpha = base.a;
#ifdef TRANSPARENT
    // What mirrors hides what is behind.
    alpha = clamp(alpha + grazing * smoothness, 0.0, 1.0);
#endif

    float haze = 1.0 - exp(-distance * Eye.w);
    vec3 toward = vec3(view.x, max(view.y, 0.0), view.z);
    color = mix(color, skyLight(toward), haze);
#ifdef TONE
    color = toneCurve(color);
#endif
    Picture = vec4(color, alpha);
}
