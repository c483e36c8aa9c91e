in vec2 Place;
uniform sampler2D Source;
uniform vec2 Texel; // one step along the direction of the blur
out vec4 Picture;

void main() {
    vec2 at = Place * 0.5 + 0.5;
    // Nine weights in five reads: each lies between two texels.
    vec3 sum = texture(Source, at).rgb * 0.2270;
    sum += (texture(Source, at + Texel * 1.3846).rgb + texture(Source, at - Texel * 1.3846).rgb) * 0.3162;
    sum += (texture(Source, at + Texel * 3.2308).rgb + texture(Source, at - Texel * 3.2308).rgb) * 0.0703;
    Picture = vec4(sum, 1.0);
}
