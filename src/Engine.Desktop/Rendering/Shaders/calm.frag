// Joins the samples that four neighbours of the speed blur took at different places.
uniform sampler2D Source;
out vec4 Picture;

void main() {
    vec4 own = texelFetch(Source, ivec2(gl_FragCoord.xy), 0);
    // Between four pixels, a filtered look-up is their mean.
    vec4 joined = textureLod(Source, gl_FragCoord.xy * 2.0 * Screen.zw + Screen.zw, 0.0);
    Picture = vec4(mix(own.rgb, joined.rgb, own.a), own.a);
}
