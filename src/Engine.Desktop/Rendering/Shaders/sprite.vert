layout(location = 0) in vec3 Position;
layout(location = 1) in vec2 Uv;
layout(location = 2) in vec4 Tint; // alpha 0 adds light only

out vec2 MapUv;
out vec4 Color;

void main() {
    vec3 fromEye = Position - Eye.xyz;
    float haze = length(fromEye) * Eye.w;
    Color = Tint / (1.0 + haze + haze * haze);
    MapUv = Uv;
    gl_Position = ViewProjection * vec4(Position, 1.0);
}
