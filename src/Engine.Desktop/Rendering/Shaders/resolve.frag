uniform sampler2DMS Source;
out vec4 Picture;

void main() { Picture = joined(Source, ivec2(gl_FragCoord.xy)); }
