using Slipline.Content.Painting;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>Renders the picture of a car for its card in software, in studio light on a transparent ground.</summary>
public sealed class CarPainter
{
    /// <summary>Supersampling: samples per pixel along each axis.</summary>
    private const int Fine = 3;
    private const float Distance = 12;

    private static readonly Vector3 Light = Vector3.Normalize(new(0.6f, 0.75f, 0.4f));

    private readonly int _width;
    private readonly int _height;
    private readonly float _scale;
    private readonly Quaternion _turn;
    private readonly float[] _depth;
    private readonly Vector4[] _seen;

    private CarPainter(int width, int height, float metresAcross, float pitch, float yaw)
    {
        (_width, _height, _scale, _turn) = (width * Fine, height * Fine, width * Fine / metresAcross, Angles.FromEuler(pitch, yaw, 0));
        (_depth, _seen) = ([.. Enumerable.Repeat(float.MaxValue, _width * _height)], new Vector4[_width * _height]);
    }

    private Vector3 Middle { get; init; } = new(0, 0.66f, 0);

    /// <param name="scale">1 for a card, more for a picture that fills the screen.</param>
    public static Texture FromTheFront(SceneObject car, int scale) => new CarPainter(384 * scale, 192 * scale, 5.1f, 8, -128).Paint(car);

    public static Texture FromTheSide(SceneObject car) => new CarPainter(336, 116, 5.1f, 7, -90).Paint(car);

    /// <summary>A wheel of radius 1 at the origin, from its outer side.</summary>
    public static Texture Wheel(SceneObject wheel) => new CarPainter(224, 224, 2.16f, 6, -106) { Middle = Vector3.Zero }.Paint(wheel);

    private Texture Paint(SceneObject car)
    {
        // Glows around lamps are left out: the picture shows the car by day.
        foreach (var surface in (Surface[])[Surface.Opaque, Surface.Transparent])
        foreach (var renderer in car.GetAllInChildren<MeshRenderer>())
            for (var part = 0; part < renderer.Mesh!.Parts.Length; part++)
                if (renderer.Materials[part].Surface == surface)
                    Draw(renderer.Mesh, part, renderer.Materials[part], renderer.Transform.LocalToWorld);
        return Pictures.Paint(
            car.Name,
            _width / Fine,
            _height / Fine,
            (u, v) =>
            {
                var (first, sum) = (((int)(v * _height) - Fine / 2) * _width + (int)(u * _width) - Fine / 2, Vector4.Zero);
                for (var i = 0; i < Fine * Fine; i++)
                    sum += _seen[first + i / Fine * _width + i % Fine];
                return sum.W == 0 ? Color.Clear : new(sum.X / sum.W, sum.Y / sum.W, sum.Z / sum.W, sum.W / (Fine * Fine));
            }
        );
    }

    private void Draw(Mesh mesh, int part, Material material, Matrix4x4 place)
    {
        var indices = mesh.Parts[part];
        for (var i = 0; i < indices.Length; i += 3)
        {
            var (p, q, r) = (mesh.Vertices[indices[i]], mesh.Vertices[indices[i + 1]], mesh.Vertices[indices[i + 2]]);
            var (a, b, c) = (Project(p), Project(q), Project(r));
            if (!material.TwoSided && Rasterizer.Area(a.AsVector2(), b.AsVector2(), c.AsVector2()) <= 0)
                continue;
            Rasterizer.Fill(
                a.AsVector2(),
                b.AsVector2(),
                c.AsVector2(),
                _width,
                _height,
                (pixel, shares) =>
                {
                    var depth = shares.Blend(a, b, c).Z;
                    if (depth >= _depth[pixel])
                        return;
                    var normal = Vector3.Normalize(Vector3.TransformNormal(shares.Blend(p.Normal, q.Normal, r.Normal), place));
                    var tint = ColorOf(p.Rgba) * shares.X + ColorOf(q.Rgba) * shares.Y + ColorOf(r.Rgba) * shares.Z;
                    var shown = Shade(
                        material,
                        tint,
                        Sample(material.BaseMap, p.Uv * shares.X + q.Uv * shares.Y + r.Uv * shares.Z),
                        normal
                    );
                    _seen[pixel] = Vector4.Lerp(_seen[pixel], shown with { W = 1 }, shown.W);
                    if (material.Surface == Surface.Opaque)
                        _depth[pixel] = depth;
                }
            );
        }

        Vector3 Project(Vertex corner)
        {
            var seen = Vector3.Transform(Vector3.Transform(corner.Position, place) - Middle, Quaternion.Inverse(_turn));
            var scale = _scale * Distance / (Distance + seen.Z);
            return new(_width / 2f + seen.X * scale, _height / 2f - seen.Y * scale, -1 / (Distance + seen.Z));
        }
    }

    private Vector4 Shade(Material material, Vector4 tint, Vector4 map, Vector3 normal)
    {
        var color = (Vector4)material.BaseColor * tint * map;
        var light = 0.62f + 0.2f * normal.Y + 0.4f * MathF.Max(0, Vector3.Dot(normal, Light));
        // A bright sky above a dark horizon, mirrored in the paint, makes it look polished.
        var upward = Vector3.Reflect(Vector3.Transform(Vector3.UnitZ, _turn), normal).Y;
        var shine =
            MathF.Pow(material.Smoothness, 3) * Smoothing.Ramp(upward, 0, 0.06f) * (0.06f + 0.26f * Smoothing.Ramp(upward, 0.6f, 0));
        var seen = color * light + new Vector4(shine) + material.Emission * Vector4.SquareRoot(map) * 0.8f;
        return Vector4.Min(Vector4.One, seen) with { W = material.Surface == Surface.Opaque ? 1 : color.W };
    }

    private static Vector4 Sample(Texture? map, Vector2 at) =>
        map == null
            ? Vector4.One
            : ColorOf(
                BitConverter.ToUInt32(
                    map.Pixels,
                    4
                        * (
                            Math.Clamp((int)(at.Y * map.Height), 0, map.Height - 1) * map.Width
                            + Math.Clamp((int)(at.X * map.Width), 0, map.Width - 1)
                        )
                )
            );

    private static Vector4 ColorOf(uint rgba) => new Vector4(rgba & 255, rgba >> 8 & 255, rgba >> 16 & 255, rgba >> 24) / 255;
}
