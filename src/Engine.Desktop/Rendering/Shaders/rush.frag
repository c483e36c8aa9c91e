// Smears a half-size copy of the picture away from the middle and along the viewer's turn, and adds the glow.
in vec2 Place;
uniform sampler2D Source;
uniform sampler2D Glow;
uniform vec4 Rush;      // xy: where it comes from, z: strength
uniform mat3 LastTurn;  // from directions of this frame to the picture of the last
out vec4 Picture;

void main() {
    vec3 direction = RayForward.xyz + RayRight.xyz * Place.x + RayUp.xyz * Place.y;
    vec3 before = LastTurn * direction;
    vec2 turn = (Place - before.xy / before.z) * 0.5;
    // Little near the middle, where the road ahead is.
    vec2 away = Place - Rush.xy;
    vec2 smear = clamp(away * min(dot(away, away), 1.0) * Rush.z * 0.08 + turn, -0.08, 0.08) * 0.5;
    vec2 at = Place * 0.5 + 0.5;
    // A look-up for every two pixels of the smear, and no more than six: near the middle, one or two are enough.
    int taps = int(clamp(length(smear * Screen.xy) * 0.5 + 1.5, 1.0, 6.0));
    vec2 stride = smear / max(float(taps - 1), 1.0);
    // Alpha 0 marks what moves along with the viewer: it neither smears nor is smeared over.
    float share = smoothstep(0.001, 0.006, length(smear));
    vec3 glow = textureLod(Glow, at, 0.0).rgb;
    vec4 sum = vec4(0.0);
    int i = 0;
    while (true) {
        vec4 tap = textureLod(Source, at, 0.0);
        sum += vec4(tap.rgb, 1.0) * (tap.a + 0.001);
        if (i == 0) share *= tap.a;
        at -= stride;
        i++;
        if (i >= taps) break;
    }
    Picture = vec4(sum.rgb * (share / sum.a) + glow, share);
}
