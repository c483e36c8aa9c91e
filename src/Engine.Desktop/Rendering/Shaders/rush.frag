// Smears what the viewer passes along its way, in a half-size copy of the picture as the screen shows it.
in vec2 Place;
uniform sampler2D Source; // w: 1 / metres to the viewer, 0 for what moves along with it
uniform vec3 Motion;      // how the viewer moves during the exposure: right, up and ahead, in half pictures one metre away
#ifdef FULL
uniform sampler2D Glow;
uniform mat3 LastTurn;    // from directions of this frame to the picture of the last
#endif
out vec4 Picture; // w: how much of the sharp picture it replaces

const float Longest = 0.1; // of the picture
const float MostTaps = 5.0;

// Filtered look-ups cost three times as much, and would mix in the viewer's own car.
vec4 sharp(vec2 at) { return texelFetch(Source, ivec2(at * Screen.xy), 0); }

void main() {
    vec2 at = Place * 0.5 + 0.5;
    vec2 flow = (Place * Motion.z - Motion.xy) * 0.5;
    float speed = length(flow) + 0.00001;
    vec4 own = textureLod(Source, at, 0.0);
    // What is nearer smears over its surroundings.
    vec2 aside = flow * min(0.05, 0.4 * Longest / speed);
    float near = max(own.a, max(sharp(at + aside).a, sharp(at - aside).a));
    vec2 smear = flow * min(near, Longest / speed);
#ifdef FULL
    vec3 before = LastTurn * (RayForward.xyz + RayRight.xyz * Place.x + RayUp.xyz * Place.y);
    smear += clamp((Place - before.xy / before.z) * 0.5, -0.5 * Longest, 0.5 * Longest);
#endif
    float pixels = length(smear * Screen.xy);
    float taps = floor(clamp(pixels * 0.1 + 1.0, 1.0, MostTaps));
    vec2 stride = smear / taps;
    // Four neighbours share out the places between the taps, and finish.frag joins them: few taps would show as copies of a lamp.
    float i = dot(vec2(ivec2(gl_FragCoord.xy) & 1), vec2(0.5, 0.25)) + 0.125;
    vec2 place = at - smear * 0.5 + stride * i;
    vec4 sum = vec4(own.rgb, 1.0) * 0.01;
    while (true) {
        vec4 tap = textureLod(Source, place, 0.0);
        // Nearer things count as far as their own smear reaches. Between road and sky lies what is mixed with the viewer's car.
        float reach = abs(i * 2.0 / taps - 1.0) * near;
        float counts = tap.a > own.a * 1.1 ? clamp((tap.a - reach) * 4.0 / near + 1.0, 0.0, 1.0) : 1.0;
        if (tap.a < own.a * 0.85 && tap.a > 0.02 || tap.a < 0.00001) counts = 0.0;
        sum += vec4(tap.rgb, 1.0) * counts;
        place += stride;
        i += 1.0;
        if (i >= taps) break;
    }
    // What moves along with the viewer neither smears nor is smeared over.
    float share = own.a > 0.00001 ? clamp(pixels * 0.2 - 0.6, 0.0, 1.0) : 0.0;
    vec3 light = mix(own.rgb, sum.rgb / sum.a, share);
#ifdef FULL
    light += unpackedGlow(textureLod(Glow, at, 0.0).rgb);
#endif
    Picture = vec4(onScreen(light, Place), share);
}
