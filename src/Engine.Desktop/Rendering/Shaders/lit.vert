layout(location = 0) in vec3 Position;
layout(location = 1) in vec3 Normal;
layout(location = 2) in vec2 Uv;
layout(location = 3) in vec4 Tint;

uniform mat4 Model;

out vec3 WorldPosition;
out vec3 WorldNormal;
out vec3 ShadowPosition;
out vec2 MapUv;
out vec4 VertexColor;

void main() {
    vec4 world = Model * vec4(Position, 1.0);
    WorldPosition = world.xyz;
    WorldNormal = mat3(Model) * Normal;
    ShadowPosition = (ShadowMatrix * world).xyz;
    MapUv = Uv;
    VertexColor = vec4(Tint.rgb * Tint.rgb, Tint.a);
    gl_Position = ViewProjection * world;
}
