layout(location = 0) in vec3 Position;
layout(location = 1) in vec3 Normal;
layout(location = 2) in vec2 Uv;
layout(location = 3) in vec4 Tint;

uniform mat4 Model;
#ifdef FLAG
uniform float FlagTime;
#endif

out vec3 WorldPosition;
centroid out vec3 WorldNormal;
out vec2 MapUv;
centroid out vec4 VertexColor;

void main() {
    vec3 position = Position;
    vec3 normal = Normal;
#ifdef FLAG
    float phase = Uv.x * 7.0 - FlagTime * 6.0 + Uv.y * 1.3;
    position += Normal * (sin(phase) + 0.4 * sin(phase * 2.3)) * 0.16 * Uv.x;
    normal = normalize(Normal + vec3(0.0, 0.25, 0.0) * cos(phase) * Uv.x);
#endif
    vec3 fromEye = mat3(Model) * position + (Model[3].xyz - Eye.xyz);
    WorldPosition = Eye.xyz + fromEye;
    WorldNormal = mat3(Model) * normal;
    MapUv = Uv;
    VertexColor = vec4(Tint.rgb * Tint.rgb, Tint.a);
    gl_Position = inPicture(fromEye);
}
