using Slipline.Content.Cars;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Damage;

/// <summary>Leaves the inner mirror crooked on its stalk after a crash.</summary>
internal static class ShakenMirror
{
    /// <summary>Half the size of the box that holds the mirror, in metres.</summary>
    private static readonly Vector3 Half = new(0.085f, 0.04f, 0.045f);

    /// <summary>Degrees for each metre by which the body was pushed in.</summary>
    private const float PerMetre = 45;

    /// <summary>Degrees.</summary>
    private const float Max = 16;

    /// <param name="cabin">The cabin, or the glass of its mirrors.</param>
    public static Mesh Turn(CloseUp cabin, Dent[] hits)
    {
        var middle = cabin.Around + CockpitBuilder.InnerMirrorPlace;
        var turn = Angles.FromEuler(0, 0, -MathF.Min(Max, hits.Sum(static hit => hit.Depth) * PerMetre));
        return new(cabin.Mesh.Name, [.. cabin.Mesh.Vertices.Select(Turned)], cabin.Mesh.Parts);

        Vertex Turned(Vertex vertex)
        {
            var place = vertex.Position - middle;
            return Vector3.Clamp(place, -Half, Half) != place
                ? vertex
                : vertex with
                {
                    Position = middle + Vector3.Transform(place, turn),
                    Normal = Vector3.Transform(vertex.Normal, turn),
                };
        }
    }
}
