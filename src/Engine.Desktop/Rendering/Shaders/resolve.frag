// Joins the samples of each pixel by how bright they look. Averaged as light, an edge between dark and bright stays a row of steps.
uniform sampler2DMS Source;
out vec4 Picture;

void main() {
    ivec2 pixel = ivec2(gl_FragCoord.xy);
    vec4 sum = vec4(0.0);
    for (int i = 0; i < 4; i++) {
        vec4 light = texelFetch(Source, pixel, i);
        sum += vec4(sqrt(light.rgb / (1.0 + light.rgb)), light.a);
    }
    sum *= 0.25;
    vec3 seen = sum.rgb * sum.rgb;
    Picture = vec4(seen / (1.0 - seen), sum.a);
}
