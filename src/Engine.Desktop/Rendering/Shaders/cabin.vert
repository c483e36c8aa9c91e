// Surfaces inside a car. They are lit through its windows: by the sky, by the sun with the shadows of roof and pillars, and by
// lamps that the car passes. At night its instruments shine on them.
layout(location = 0) in vec3 Position;
layout(location = 1) in vec3 Normal;
layout(location = 2) in vec2 Uv;
layout(location = 3) in vec4 Tint; // a: what the surface is made of

uniform mat4 Model;
uniform vec4 BaseColor;
uniform sampler2DShadow ShadowMap;
uniform sampler2D LampMap;

centroid out vec3 Lit;
centroid out vec3 Sunlit;
out vec4 Openings; // where the ray to the sun passes the height of the roof, and how far it passes the pillars
#ifdef MAP
out vec2 MapUv;
centroid out vec4 Grain; // the share of each of the map's channels
#endif

void main() {
    vec3 fromEye = mat3(Model) * Position + (Model[3].xyz - Eye.xyz);
    gl_Position = inPicture(fromEye);
    vec4 world = vec4(Eye.xyz + fromEye, 1.0);
    vec3 view = normalize(fromEye);
    vec3 normal = normalize(mat3(Model) * Normal);
    vec3 base = BaseColor.rgb * Tint.rgb * Tint.rgb;
    float gloss = 1.0;
#ifdef MAP
    MapUv = Uv;
    Grain = clamp(1.0 - 4.0 * abs(Tint.a - vec4(1.0, 0.75, 0.5, 0.25)), 0.0, 1.0);
    gloss += 2.0 * Grain.g + 5.0 * Grain.b - 0.9 * Grain.a;
#endif

    // The eye adapts to a cabin: it is never quite dark, and takes only half of the sky's colour.
    vec3 outside = SkyAbove.rgb + GroundLight.rgb + SunColor.rgb * 0.1;
    outside = 0.08 + 0.03 * SunDirection.w + (0.8 - 0.4 * SunDirection.w) * mix(outside, vec3(dot(outside, vec3(0.33))), 0.5 + 0.3 * SunDirection.w);
    vec3 window = normalize(vec3(0.0, 1.0, 0.0) - 0.45 * normalize(RayRight.xyz) - 0.5 * RayForward.xyz);
    float sheen = max(dot(reflect(view, normal), normalize(vec3(0.0, 1.0, 0.0) + 0.3 * RayForward.xyz)), 0.0);
    sheen *= sheen;
    sheen *= sheen;
    // What lies flat before the windscreen mirrors the sky along its edge.
    float grazing = 1.0 - abs(dot(view, normal));
    grazing *= grazing * max(normal.y, 0.0);
    Lit = outside * (base * (0.3 + 0.9 * max(dot(normal, window), 0.0)) + sqrt(base) * ((0.14 * sheen * sheen + 0.1 * grazing) * gloss));
    // Padding and cloth are soft: a low sun still lights what lies flat.
    Sunlit = (base + 0.02) * SunColor.rgb * max(0.7 * dot(normal, SunDirection.xyz) + 0.3, 0.0);
    Openings = vec4(0.0, 1.0, 1.0, 1.0);

    if (CabinSun.w == 0.0 || dot(fromEye, fromEye) > 4.0) {
        Sunlit *= 0.2;
        return;
    }
    vec3 place = vec3(dot(CabinRight, world), dot(CabinUp, world), dot(CabinForward, world));
    vec2 atRoof = place.xz + CabinSun.xy * (CabinRoof.z - place.y);
    Openings = vec4(atRoof - CabinRoof.xw, dot(LeftPillar, vec4(place, 1.0)), dot(RightPillar, vec4(place, 1.0)));
    // What stands beside the road shades the cabin too. The car's own body must not, so the shadow is looked up beyond it.
    Sunlit *= 1.6 * mix(1.0, sunShareAtVertex(ShadowMap, shadowPlace(world.xyz + SunDirection.xyz * 4.5, normal)), CabinSun.z);
#ifdef LAMPS
    // On lit roads a warm light swells and fades, from the dashboard to the driver: once in 60 m, for less than two a second.
    vec3 passing = lampLight(LampMap, lampPlace(Eye.xyz), 1.0);
    float overhead = abs(fract(SkyAbove.w / 60.0 + 0.08 * place.z) - 0.5) * 2.0;
    overhead = clamp(overhead * 1.4 - 0.4, 0.0, 1.0);
    overhead *= overhead * (3.0 - 2.0 * overhead);
    vec3 warm = vec3(1.0, 0.6, 0.28) * min(dot(passing, vec3(1.2)), 1.0);
    Lit += (base + 0.03) * warm * (1.2 * overhead * (0.3 + 0.9 * max(dot(normal, window), 0.0)));
#endif
    vec3 toDials = DialPosition.xyz - world.xyz;
    float away = dot(toDials, toDials);
    Lit += (base + 0.02) * DialLight.rgb * (max(dot(normal, toDials) * inversesqrt(away) + 0.8, 0.0) / (0.1 + away * (4.0 + 350.0 * away)));
}
