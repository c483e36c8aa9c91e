// Joins the narrow and the wide glow, so that the last pass reads a single texture in full resolution.
in vec2 Place;
uniform sampler2D Narrow;
uniform sampler2D Wide;
out vec4 Picture;

void main() {
    vec2 at = Place * 0.5 + 0.5;
    Picture = vec4(texture(Narrow, at).rgb * 0.6 + texture(Wide, at).rgb * 0.5, 1.0);
}
