// A net over the picture, clockwise like all front faces. The sky's soft colours are worked out at its knots.
const float SunRadius = 0.04;
const int Columns = 12, Rows = 18; // Sky.cs draws as many.

out vec3 Ray;
out vec3 Clear;
#ifndef STUDIO
out vec3 BrightCloud;
out vec2 FromSun; // in radii of its disc
#endif

void main() {
    int cell = gl_VertexID / 6, corner = gl_VertexID % 6;
    vec2 knot = vec2(cell % Columns + (0x34 >> corner & 1), cell / Columns + (0x16 >> corner & 1));
    vec2 place = knot / vec2(Columns, Rows) * 2.0 - 1.0;
    gl_Position = vec4(place, 1.0, 1.0);
    Ray = RayForward.xyz + RayRight.xyz * place.x + RayUp.xyz * place.y;
    vec3 direction = normalize(Ray);
#ifdef STUDIO
    Clear = mix(GroundLight.rgb, SkyZenith.rgb, clamp(direction.y * 0.6 + 0.5, 0.0, 1.0));
#else
    Clear = skyLight(direction);
    // Measured in the picture, or a wide lens would draw the disc out into an oval.
    vec2 halfView = vec2(length(RayRight.xyz), length(RayUp.xyz));
    float ahead = dot(SunDirection.xyz, RayForward.xyz);
    vec2 sun = vec2(dot(SunDirection.xyz, RayRight.xyz), dot(SunDirection.xyz, RayUp.xyz)) / (halfView * max(ahead, 0.01));
    FromSun = ahead > 0.01 ? (place * halfView - sun) / SunRadius : vec2(1000.0);
    float glow = max(dot(direction, SunDirection.xyz), 0.0);
    glow *= glow;
    BrightCloud = SkyHorizon.rgb * 0.55 + SunColor.rgb * (0.12 + 0.5 * glow * glow);
#endif
}
