// Smears what the viewer passes along its way, in a copy of the picture at a third of its size. It takes two passes: the first
// blurs along an eighth of the smear, and the second joins eight of its results, so that no lamp post shows as a row of copies.
in vec2 Place;
uniform sampler2D Source; // w: 1 / metres to the viewer, in the second pass its root; 0 or less for what moves along with the viewer
uniform vec3 Motion;      // how the viewer moves during the exposure: right, up and ahead, in half pictures one metre away
#ifdef FULL
uniform sampler2D Glow;
uniform mat3 LastTurn;    // from directions of this frame to the picture of the last
#endif
out vec4 Picture; // as the screen shows it

// The longest smear, as a share of the picture's width, when the viewer stands, and its growth with each metre of motion.
const float Longest = 0.04;
const float LongerByMetre = 0.03;
const float Behind = 0.88;   // root of 1 / 1.3: what is that many times as far away hardly shows through a post

// In pixels of the small picture.
vec2 smearOf(float nearness) {
    vec2 smear = (Place * Motion.z - Motion.xy) * nearness;
#ifdef FULL
    vec3 before = LastTurn * (RayForward.xyz + RayRight.xyz * Place.x + RayUp.xyz * Place.y);
    smear += nearness > 0.0 ? Place - before.xy / before.z : vec2(0.0);
#endif
    return smear * Screen.xy / 6.0;
}

float lengthOf(vec2 smear) { return max(abs(smear.x), abs(smear.y)); }

// A long smear of the road behind the viewer's car would end at the car in steps.
float limit(float pixels) {
    float longest = (Longest + LongerByMetre * abs(Motion.z)) * min(1.0, 0.2 + 2.0 * Place.x * Place.x);
    return min(1.0, longest / 3.0 * Screen.x / (pixels + 0.01));
}

// Another sample takes the place of what is farther away, or moves along with the viewer.
vec4 sampleAt(vec2 place, float farthest, vec4 other) {
    vec4 texel = texelFetch(Source, ivec2(place), 0);
    return texel.a > farthest ? texel : other;
}

#ifdef FIRST
void main() {
    vec2 middle = min(gl_FragCoord.xy * 3.0, Screen.xy - 0.5);
    vec4 own = texelFetch(Source, ivec2(middle), 0);
    vec2 smear = smearOf(max(own.a, 0.0));
    vec2 stride = smear * (3.0 / 40.0 * limit(lengthOf(smear)));
    // Without a smear, these are the pixels around it.
    vec4 a = sampleAt(middle + vec2(-1.0, 1.0) + stride * 2.0, 0.0, own);
    vec4 b = sampleAt(middle + vec2(1.0, -1.0) + stride, 0.0, own);
    vec4 c = sampleAt(middle + vec2(1.0, 1.0) - stride, 0.0, own);
    vec4 d = sampleAt(middle + vec2(-1.0, -1.0) - stride * 2.0, 0.0, own);
    vec3 light = (own.rgb + a.rgb + b.rgb + c.rgb + d.rgb) * 0.2;
#ifdef FULL
    light += unpackedGlow(textureLod(Glow, Place * 0.5 + 0.5, 0.0).rgb);
#endif
    // A thin post counts with all of its width.
    float nearness = own.a > 0.0 ? max(max(a.a, b.a), max(c.a, d.a)) : 0.0;
    Picture = vec4(onScreen(light, Place), sqrt(nearness));
}
#else
void main() {
    vec4 own = texelFetch(Source, ivec2(gl_FragCoord.xy), 0);
    vec2 smear = smearOf(own.a * own.a);
    float pixels = lengthOf(smear);
    vec2 stride = smear * (0.125 * limit(pixels));
    // From the rim of the picture inwards, up to the viewer's car. Without a loop: software drivers take eight samples in a row
    // faster than three in a loop.
    vec2 place = gl_FragCoord.xy + stride * 3.5;
    // Only the middle samples may see past a post: its edges get soft, and it stays solid.
    float farthest = own.a * Behind;
    vec4 texel = sampleAt(place, farthest, own);
    vec3 sum = texel.rgb;
    sum += (texel = sampleAt(place -= stride, 0.0, texel)).rgb;
    sum += (texel = sampleAt(place -= stride, 0.0, texel)).rgb;
    sum += (texel = sampleAt(place -= stride, 0.0, texel)).rgb;
    sum += (texel = sampleAt(place -= stride, 0.0, texel)).rgb;
    sum += (texel = sampleAt(place -= stride, 0.0, texel)).rgb;
    sum += (texel = sampleAt(place -= stride, farthest, own)).rgb;
    sum += (texel = sampleAt(place -= stride, farthest, own)).rgb;
    // How much of the sharp picture it replaces.
    float share = own.a > 0.0 ? clamp(pixels * 0.6 - 0.6, 0.0, 1.0) : 0.0;
    Picture = vec4(mix(own.rgb, sum * 0.125, share), share);
}
#endif
