/*
 * Builds the gate and finish arches as one mesh each, with five materials, a banner picture and
 * two lamps. The Add methods put shapes into the instance's mesh builder, whose current part and
 * colour are set by Use and hold until the next call. Assemble adds the banner, builds the mesh
 * and wraps it in a scene object, so it has to come after the other shapes. The finish also gets a
 * second, simpler mesh for the distance, which borrows the first one's materials.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Content.Campaign;

/// <summary>
/// The arches of the campaign, around the middle of the road and facing along z. A gate is a square amber gantry; the finish
/// is a round, white double bow over a chequered line. Both throw beams into the sky, which show above bends and at night.
/// </summary>
internal sealed class ArchModel
{
    private const float Clearance = 5.6f;
    private const float BeamHeight = 70;

    /// <summary>Metres at which the finish is drawn with square tubes and without its line on the road.</summary>
    private const float FarFrom = 160;

    private static readonly Color Steel = Color.Hex(0x23262E);

    private readonly MeshBuilder _mesh = new();
    private readonly float _half;

    private ArchModel(float halfSpan) => _half = halfSpan;

    /// <summary>
    /// The values are positions in the Materials list in Assemble, so both must keep the same
    /// order.
    /// </summary>
    private enum Slot
    {
        Steel,
        Light,
        Banner,
        Glow,
        RoadPaint,
    }

    /// <summary>
    /// Leaves 0.6 m free at each post, up to a width of 15.6 m. A half span of 6 gives a board 10.8
    /// m wide and 1.8 m high with its top at 7.4 m; a half span of 10 reaches the limit, with the
    /// top at 8.2 m.
    /// </summary>
    private float BannerWidth => MathF.Min(2 * _half - 1.2f, 15.6f);
    private float BannerTop => Clearance + BannerWidth / ArchBanners.Aspect;

    /// <param name="halfSpan">Metres from the middle of the road to a post.</param>
    public static SceneObject Gate(float halfSpan)
    {
        var arch = new ArchModel(halfSpan);
        arch.AddGantry();
        return arch.Assemble("gate", ArchBanners.Gate.Open(), ArchBanners.Amber);
    }

    /// <inheritdoc cref="Gate"/>
    public static SceneObject Finish(float halfSpan)
    {
        var arch = new ArchModel(halfSpan);
        arch.AddBows(sides: 8, hasCaps: true);
        arch.AddChequeredLine();
        var model = arch.Assemble("finish", ArchBanners.Finish.Open(), Color.Hex(0xE4F2FF));

        var far = new ArchModel(halfSpan);
        far.AddBows(sides: 4, hasCaps: false);
        // Called here by hand, since the far mesh doesn't pass through Assemble and would
        // otherwise have no board.
        far.AddBanner();
        var renderer = model.Require<MeshRenderer>();
        renderer.FarMesh = far._mesh.Build("finish far");
        renderer.FarFrom = FarFrom;
        return model;
    }

    private void AddGantry()
    {
        var top = BannerTop + 0.3f;
        foreach (var x in (float[])[-_half, _half])
        {
            Use(Slot.Steel, Steel);
            // The post runs from 2 m below the road to the top, so no gap shows where the ground
            // beside the road lies lower.
            _mesh.Box(new(x, top / 2 - 1, 0), new(0.9f, top + 2, 0.9f));
            Use(Slot.Light, Color.White);
            // The light bands are 1 m wide round a post of 0.9 m, so they stand out by 5 cm and
            // don't flicker against its faces.
            for (var y = 1.2f; y < top - 0.3f; y += 1.1f)
                _mesh.Box(new(x, y, 0), new(1, 0.62f, 1));
            AddBeam(new(x, top, 0), lean: 0);
        }

        Use(Slot.Steel, Steel);
        _mesh.Box(new(0, (Clearance + BannerTop) / 2, 0), new(2 * _half, BannerTop - Clearance + 0.4f, 0.6f));
        Use(Slot.Light, Color.White);
        _mesh.Box(new(0, Clearance - 0.3f, 0), new(2 * _half, 0.16f, 0.7f));
        _mesh.Box(new(0, top, 0), new(2 * _half + 1, 0.16f, 0.7f));
        Use(Slot.RoadPaint, ArchBanners.Amber);
        AddRoadPatch(-_half + 1, -0.5f, 2 * _half - 2, 1);
    }

    /// <summary>
    /// The number of sides and the caps set the level of detail. Thin tubes take at most 5 sides: 8
    /// becomes 5, while 4 stays 4.
    /// </summary>
    private void AddBows(int sides, bool hasCaps)
    {
        const int segments = 28;
        var height = BannerTop + 3.4f;
        foreach (var z in (float[])[-1.3f, 1.3f])
        {
            for (var i = 0; i < segments; i++)
            {
                // Even segments are lit and odd ones are steel, so light and dark alternate along
                // the bow.
                var isLit = i % 2 == 0;
                Use(isLit ? Slot.Light : Slot.Steel, isLit ? Color.White : Steel);
                _mesh.Tube(OnBow(i, z), OnBow(i + 1, z), 0.5f, 0.5f, sides, hasCaps);
            }
        }

        Use(Slot.Steel, Steel);
        // Only odd steps, and half a step on: each strut joins the two bows in the middle of a
        // steel segment, never at a lit one.
        for (var i = 1; i < segments; i += 2)
            _mesh.Tube(OnBow(i + 0.5f, -1.3f), OnBow(i + 0.5f, 1.3f), 0.16f, 0.16f, Math.Min(sides, 5), hasCaps);
        _mesh.Box(new(0, (Clearance + BannerTop) / 2, 0), new(BannerWidth + 0.4f, BannerTop - Clearance + 0.4f, 0.6f));
        foreach (var side in (float[])[-1, 1])
        {
            Use(Slot.Steel, Steel);
            // The footing reaches from 1.9 m below the road to 1.1 m above it, and its length of 4
            // m takes in the feet of both bows.
            _mesh.Box(new(side * (_half + 0.3f), -0.4f, 0), new(1.2f, 3, 4));
            _mesh.Tube(
                new(side * _half * 0.4f, BannerTop, 0),
                new(side * _half * 0.4f, height - 0.4f, 0),
                0.1f,
                0.1f,
                Math.Min(sides, 5),
                hasCaps
            );
            AddBeam(new(side * _half * 0.85f, height - 2.4f, 0), side * 0.3f);
            AddBeam(new(side * _half * 0.35f, height, 0), side * 0.1f);
        }

        // Between an ellipse and a rectangle, so that lorries in the outer lanes fit under it.
        Vector3 OnBow(float step, float z)
        {
            // Step 0 is the right foot, 14 the crown and 28 the left foot. At step 7 sine and
            // cosine are both 0.707, which the powers raise to about 0.75 of the height and 0.80
            // of the width. The powers work on absolute values, because a negative base with a
            // fractional exponent gives NaN; the sine may fall just below 0 at the last step.
            var (sin, cos) = MathF.SinCos(MathF.PI * step / segments);
            return new(
                MathF.CopySign(MathF.Pow(MathF.Abs(cos), 0.65f), cos) * (_half + 0.3f),
                MathF.Pow(MathF.Abs(sin), 0.85f) * height,
                z
            );
        }
    }

    private void AddChequeredLine()
    {
        const float square = 0.9f;
        // Only whole squares, with about 1 m left free at each side. A half span of 7 gives 12 /
        // 0.9, cut down to 13 columns.
        var columns = (int)((2 * _half - 2) / square);
        for (var column = 0; column < columns; column++)
        for (var row = 0; row < 4; row++)
        {
            Use(Slot.RoadPaint, (column + row) % 2 == 0 ? Color.White : Color.Hex(0x101114));
            // Dividing by 2f keeps the half for an odd count: 13 columns run from -5.85 to 5.85,
            // centred on the road.
            AddRoadPatch((column - columns / 2f) * square, (row - 2) * square, square, square);
        }
    }

    private void AddRoadPatch(float x, float z, float width, float length)
    {
        const float lift = 0.03f;
        // Lifted 3 cm so that the paint doesn't fight with a road surface at height 0.
        _mesh.Face(new(x, lift, z + length), new(x + width, lift, z + length), new(x + width, lift, z), new(x, lift, z));
    }

    /// <summary>A flat wedge of light that fades towards its edges and its end.</summary>
    private void AddBeam(Vector3 foot, float lean)
    {
        // The lean is sideways metres per metre of height: 0.3 puts the end 21 m to the side.
        var end = foot + new Vector3(lean, 1, 0) * BeamHeight;
        // Two halves meet at the bright centre line, 0.8 m wide each at the foot and 3 m at the
        // end. They wind in opposite directions, which is why the glow material is two-sided.
        foreach (var side in (float[])[-1, 1])
        {
            _mesh.Quad(
                Corner(foot, 0.8f),
                Corner(foot + Vector3.UnitX * (side * 0.8f), 0),
                Corner(end + Vector3.UnitX * (side * 3), 0),
                Corner(end, 0)
            );
        }

        uint Corner(Vector3 position, float alpha)
        {
            // The colour must be set before the point is made, as each corner has its own alpha.
            // This leaves the glow slot selected, so callers must call Use before their next
            // shape.
            Use(Slot.Glow, Color.White.WithAlpha(alpha));
            return _mesh.Point(position, -Vector3.UnitZ);
        }
    }

    /// <summary>Readable from both sides: the finish camera looks back at it.</summary>
    private void AddBanner()
    {
        Use(Slot.Banner, Color.White);
        foreach (var facing in (float[])[-1, 1])
        {
            var normal = Vector3.UnitZ * facing;
            // Flipping x together with the normal turns the whole face round, so the lettering
            // isn't mirrored on either side. At 0.36 the board lies just in front of the steel
            // box, whose faces are at 0.3.
            var x = BannerWidth / 2 * facing;
            var z = 0.36f * facing;
            _mesh.Quad(
                _mesh.Point(new(-x, Clearance, z), normal, new(1, 1)),
                _mesh.Point(new(x, Clearance, z), normal, new(0, 1)),
                _mesh.Point(new(x, BannerTop, z), normal, new(0, 0)),
                _mesh.Point(new(-x, BannerTop, z), normal, new(1, 0))
            );
        }
    }

    private SceneObject Assemble(string name, Texture banner, Color light)
    {
        AddBanner();
        var model = new SceneObject(name);
        model.Add(
            new MeshRenderer
            {
                Mesh = _mesh.Build(name),
                Materials =
                [
                    new("steel") { Smoothness = 0.1f },
                    new("light")
                    {
                        Smoothness = 0,
                        BaseColor = light * 0.4f,
                        Emission = light * 1.25f,
                    },
                    new("banner")
                    {
                        Smoothness = 0,
                        BaseMap = banner,
                        BaseColor = Color.White * 0.4f,
                        Emission = Color.White * 0.9f,
                    },
                    new("glow")
                    {
                        Surface = Surface.Glow,
                        TwoSided = true,
                        BaseColor = light,
                    },
                    new("road paint") { Smoothness = 0.1f, IsDecal = true },
                ],
            }
        );
        foreach (var side in (float[])[-1, 1])
        {
            // The lamps hang just below the board on the side towards negative z. For a half span
            // of 10 they are at 5.5 m left and right, 5.2 m up.
            var lamp = new SceneObject("lamp", model)
            {
                Transform = { LocalPosition = new(side * _half * 0.55f, Clearance - 0.4f, -0.6f) },
            };
            lamp.Add(
                new Lamp
                {
                    Color = light,
                    Radius = 15,
                    Halo = 0,
                }
            );
        }
        return model;
    }

    private void Use(Slot slot, Color color)
    {
        _mesh.Part = (int)slot;
        _mesh.Color = color;
    }
}
