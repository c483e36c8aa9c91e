// The bright parts of the picture, smaller.
in vec2 Place;
uniform sampler2D Source;
uniform vec2 Texel;
out vec4 Picture;

vec3 bright(vec2 at) {
    vec3 light = min(texture(Source, at).rgb, vec3(12.0));
    float most = max(light.r, max(light.g, light.b));
    return light * clamp((most - 1.0) / max(most, 0.001), 0.0, 1.0);
}

void main() {
    vec2 at = Place * 0.5 + 0.5;
    Picture = vec4((bright(at + Texel) + bright(at - Texel) + bright(at + vec2(Texel.x, -Texel.y)) + bright(at + vec2(-Texel.x, Texel.y))) * 0.25, 1.0);
}
