using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars.Models;

/// <summary>Draws an object without a window, on a clear ground: the build has no graphics card.</summary>
public sealed class CarPainter
{
    public const int Width = 384, Height = 192;

    /// <summary>Every pixel is the mean of this many across and down.</summary>
    private const int Fine = 3;
    private const float MetresAcross = 4.9f;

    private static readonly Quaternion Turn = Quaternion.Inverse(Angles.FromEuler(10, 122, 0));
    private static readonly Vector3 Light = Vector3.Normalize(new Vector3(0.35f, 0.8f, 0.35f));

    private readonly float[] _depth = [.. Enumerable.Repeat(float.MaxValue, Width * Height * Fine * Fine)];
    private readonly Vector4[] _light = new Vector4[Width * Height * Fine * Fine];

    public byte[] Paint(SceneObject subject)
    {
        // The light around a lamp is for the dark.
        var renderers = subject.GetAllInChildren<MeshRenderer>().Where(static renderer => renderer.Materials[0].Surface != Surface.Glow).ToArray();
        foreach (var clear in (bool[])[false, true])
            foreach (var renderer in renderers)
                for (var part = 0; part < renderer.Mesh!.Parts.Length; part++)
                    if (renderer.Materials[part].Surface == Surface.Transparent == clear) Draw(renderer.Mesh, part, renderer.Materials[part], renderer.Transform.LocalToWorld);
        return Shrink();
    }

    private void Draw(Mesh mesh, int part, Material material, Matrix4x4 place)
    {
        var indices = mesh.Parts[part];
        Span<Vector3> at = stackalloc Vector3[3];
        for (var i = 0; i < indices.Length; i += 3)
        {
            for (var k = 0; k < 3; k++)
            {
                var seen = Vector3.Transform(Vector3.Transform(mesh.Vertices[indices[i + k]].Position, place) - new Vector3(0, 0.62f, 0), Turn);
                var scale = Width * Fine / MetresAcross;
                at[k] = new(Width * Fine / 2f + seen.X * scale, Height * Fine / 2f - seen.Y * scale, seen.Z);
            }
            var area = Cross(at[0], at[1], at[2]);
            if (area <= 0.01f) continue;
            Fill(mesh, indices.AsSpan(i, 3), at, area, material, place);
        }
    }

    private void Fill(Mesh mesh, ReadOnlySpan<uint> corners, ReadOnlySpan<Vector3> at, float area, Material material, in Matrix4x4 place)
    {
        var (low, high) = (Vector3.Min(at[0], Vector3.Min(at[1], at[2])), Vector3.Max(at[0], Vector3.Max(at[1], at[2])));
        for (var y = Math.Max(0, (int)low.Y); y <= Math.Min(Height * Fine - 1, (int)high.Y); y++)
            for (var x = Math.Max(0, (int)low.X); x <= Math.Min(Width * Fine - 1, (int)high.X); x++)
            {
                var pixel = new Vector3(x + 0.5f, y + 0.5f, 0);
                var (a, b, c) = (Cross(at[1], at[2], pixel) / area, Cross(at[2], at[0], pixel) / area, Cross(at[0], at[1], pixel) / area);
                if (a < 0 || b < 0 || c < 0) continue;
                var (depth, index) = (a * at[0].Z + b * at[1].Z + c * at[2].Z, y * Width * Fine + x);
                if (depth >= _depth[index]) continue;
                var (p, q, r) = (mesh.Vertices[corners[0]], mesh.Vertices[corners[1]], mesh.Vertices[corners[2]]);
                var normal = Vector3.Normalize(Vector3.TransformNormal(p.Normal * a + q.Normal * b + r.Normal * c, place));
                var shown = Shade(material, p.Rgba, normal);
                _light[index] = Vector4.Lerp(_light[index], shown with { W = 1 }, shown.W);
                if (material.Surface != Surface.Transparent) _depth[index] = depth;
            }
    }

    private static Vector4 Shade(Material material, uint tint, Vector3 normal)
    {
        var color = (Vector4)material.BaseColor * new Vector4((tint & 255) / 255f, (tint >> 8 & 255) / 255f, (tint >> 16 & 255) / 255f, (tint >> 24) / 255f);
        var light = 0.42f + 0.35f * MathF.Max(0, normal.Y) + 0.45f * MathF.Max(0, Vector3.Dot(normal, Light));
        // A strip of light over the shoulder makes paint look like paint.
        var shine = material.Smoothness * MathF.Pow(MathF.Max(0, Vector3.Dot(normal, Light)), 14) * 0.55f;
        var glow = new Vector3(material.Emission.R, material.Emission.G, material.Emission.B);
        var seen = Vector3.Min(Vector3.One, new Vector3(color.X, color.Y, color.Z) * light + new Vector3(shine) + glow);
        return new Vector4(seen, material.Surface == Surface.Transparent ? MathF.Max(color.W, 0.2f) : 1);
    }

    private byte[] Shrink()
    {
        var pixels = new byte[Width * Height * 4];
        for (var i = 0; i < Width * Height; i++)
        {
            var sum = Vector4.Zero;
            for (var j = 0; j < Fine * Fine; j++) sum += _light[(i / Width * Fine + j / Fine) * Width * Fine + i % Width * Fine + j % Fine];
            var alpha = sum.W;
            for (var k = 0; k < 3; k++) pixels[i * 4 + k] = (byte)(alpha == 0 ? 0 : sum[k] / alpha * 255);
            pixels[i * 4 + 3] = (byte)(alpha / (Fine * Fine) * 255);
        }
        return pixels;
    }

    private static float Cross(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
