// The light on a rough surface changes slowly, so it is worked out here for each vertex, with its sheen and haze.
layout(location = 0) in vec3 Position;
layout(location = 1) in vec3 Normal;
layout(location = 2) in vec2 Uv;
layout(location = 3) in vec4 Tint;

uniform mat4 Model;
uniform vec4 BaseColor;
uniform vec2 Gloss; // metallic, smoothness

centroid out vec3 Lit;  // by the sky, and by the sun where no shadow can fall
#ifdef MAP
centroid out vec3 Veil; // the haze, which the picture on the surface does not colour
out vec2 MapUv;
#endif
#ifdef SHADOWS
centroid out vec3 Sunlit;
out vec3 ShadowPlace;
#endif
#ifdef LAMPS
centroid out vec3 Lamplit;
out vec3 LampPlace; // z: how far the lamps reach
#endif
#if defined(LAMPS) && !defined(MATT) && !defined(DULL)
out vec3 MirroredLamps; // their place in the lamp map, and how strongly they show
#endif
#ifdef BEAM
out vec4 BeamPlace; // w: the share of the beam against that of the lamps
#endif

void main() {
    vec3 fromEye = mat3(Model) * Position + (Model[3].xyz - Eye.xyz);
    gl_Position = inPicture(fromEye);
    vec3 world = Eye.xyz + fromEye;
    float distance = length(fromEye);
    vec3 view = fromEye / distance;
    vec3 normal = normalize(mat3(Model) * Normal);

    float haze = hazeAt(distance);
    vec3 base = BaseColor.rgb * Tint.rgb * Tint.rgb * (1.0 - haze);
    vec3 sun = base * SunColor.rgb * max(dot(normal, SunDirection.xyz), 0.0);
    vec3 veil = hazeLight(view) * haze;
    Lit = base * ambientLight(normal);
#ifndef MATT
    // The same sheen as in lit.frag. The sun's part of it takes on the grain of the surface's picture.
    float rough = (1.0 - Gloss.y) * (1.0 - Gloss.y);
    float grazing = 1.0 - max(-dot(view, normal), 0.0);
    grazing *= grazing;
    float mirror = mix(0.04, Gloss.y, grazing * grazing) * (1.0 - haze);
    float sharpness = mirror * SkyHorizon.w * (1.0 - 0.6 * rough);
    vec3 bounced = reflect(view, normal);
    veil += surroundingLight(bounced, rough) * sharpness;
    vec3 between = normalize(SunDirection.xyz - view);
    float peak = dot(normal, between), toLight = max(dot(SunDirection.xyz, between), 0.3);
    float spread = peak * peak * (rough * rough - 1.0) + 1.0;
    float highlight = rough * rough / (spread * spread * toLight * toLight * (rough * 4.0 + 2.0));
    sun += SunColor.rgb * (max(dot(normal, SunDirection.xyz), 0.0) * mirror * highlight * 1.4);
    #if defined(LAMPS) && !defined(DULL)
    vec2 upward = bounced.xz * (7.5 / max(bounced.y, 0.04));
    MirroredLamps = vec3(lampPlace(world + vec3(upward.x, 0.0, upward.y)), sharpness * 6.0 * Gloss.y * clamp(bounced.y * 12.0, 0.0, 1.0));
    #endif
#endif
#ifdef MAP
    Veil = veil;
    MapUv = Uv;
#else
    Lit += veil;
#endif
#ifdef SHADOWS
    Sunlit = sun;
    ShadowPlace = shadowPlace(world, normal);
#else
    Lit += sun;
#endif
#ifdef LAMPS
    Lamplit = base * lampShare(normal);
    #if !defined(MATT) && !defined(DULL)
    // Road paint is full of glass beads, which throw back the light of lamps: lines gleam on a dark road.
    Lamplit *= 1.0 + 6.0 * max(Tint.g - 0.6, 0.0);
    #endif
    LampPlace = vec3(lampPlace(world), lampReach(fromEye, normal));
#endif
#ifdef BEAM
    BeamPlace = vec4(beamPlace(world), beamShare(normal) / lampShare(normal));
#endif
}
