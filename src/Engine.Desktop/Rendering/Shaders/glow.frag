// Joins the narrow and the wide glow.
in vec2 Place;
uniform sampler2D Narrow;
uniform sampler2D Wide;
out vec4 Picture;

void main() {
    vec2 at = Place * 0.5 + 0.5;
    Picture = vec4(packedGlow(texture(Narrow, at).rgb * 0.3 + texture(Wide, at).rgb * 0.25), 1.0);
}
