layout(location = 0) in vec3 Position;
layout(location = 1) in vec3 Normal;
layout(location = 2) in vec2 Uv;
layout(location = 3) in vec4 Tint;

uniform mat4 Model;
#ifdef FLAG
uniform float FlagTime;
#endif

out vec3 WorldPosition;
out vec3 WorldNormal;
#ifdef SHADOWS
out vec3 ShadowPosition;
#endif
out vec2 MapUv;
out vec4 VertexColor;
#ifdef LAMPS
out vec2 LampPlace;
#endif

void main() {
    vec3 position = Position;
    vec3 normal = Normal;
#ifdef FLAG
    float phase = Uv.x * 7.0 - FlagTime * 6.0 + Uv.y * 1.3;
    position += Normal * (sin(phase) + 0.4 * sin(phase * 2.3)) * 0.16 * Uv.x;
    normal = normalize(Normal + vec3(0.0, 0.25, 0.0) * cos(phase) * Uv.x);
#endif
    vec4 world = Model * vec4(position, 1.0);
    WorldPosition = world.xyz;
    WorldNormal = mat3(Model) * normal;
#ifdef SHADOWS
    ShadowPosition = (ShadowMatrix * vec4(world.xyz + WorldNormal * 0.04, 1.0)).xyz;
#endif
    MapUv = Uv;
    VertexColor = vec4(Tint.rgb * Tint.rgb, Tint.a);
#ifdef LAMPS
    LampPlace = vec2(dot(world.xz, LampsAcross.xy) + LampsAcross.z, dot(world.xz, LampsAlong.xy) + LampsAlong.z);
#endif
    gl_Position = ViewProjection * world;
}
