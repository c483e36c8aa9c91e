using Slipline.Engine.Drawing;

namespace Slipline.Content.Effects;

/// <summary>A square of one metre that lies on the ground, for shadows, stains and light.</summary>
internal static class GroundQuad
{
    public static readonly Mesh Mesh = Build();

    private static Mesh Build()
    {
        var mesh = new MeshBuilder();
        mesh.Face(new(-0.5f, 0, -0.5f), new(-0.5f, 0, 0.5f), new(0.5f, 0, 0.5f), new(0.5f, 0, -0.5f));
        return mesh.Build("ground quad");
    }
}
