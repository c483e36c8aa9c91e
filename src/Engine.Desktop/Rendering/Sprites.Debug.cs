using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

// Debug lines as ribbons of a constant width on the screen, and debug spheres as discs.
internal sealed partial class Sprites
{
    /// <summary>As a share of the picture's height.</summary>
    private const float DebugLineWidth = 0.003f;

    /// <summary>Shapes without a depth test are moved along their sight line to this multiple of the near distance.</summary>
    private const float InFrontOfEverything = 1.5f;

    private void AddDebugDrawing(DebugDrawing debug, Viewpoint view)
    {
        if (debug.IsEmpty)
            return;
        BeginBatch(SoftTextures.Disc);
        var forward = Vector3.Transform(Vector3.UnitZ, view.Rotation);
        var nearest = view.Near * InFrontOfEverything;
        var halfWidth = DebugLineWidth * Projections.HalfHeight(view);
        for (var i = 0; i < debug.Lines.Count; i++)
            AddDebugLine(debug.Lines[i], forward, nearest, halfWidth);
        foreach (var sphere in debug.Spheres)
        {
            var depth = Vector3.Dot(sphere.Center - _eye, forward);
            if (depth < nearest)
                continue;
            var scale = nearest / depth;
            var radius = sphere.Radius * scale;
            Billboard(_eye + (sphere.Center - _eye) * scale, _right * radius, _up * radius, DebugTint(sphere.Color));
        }
    }

    private void AddDebugLine(DebugLine line, Vector3 forward, float nearest, float halfWidth)
    {
        var far = line.From - _eye;
        var near = line.To - _eye;
        if (Vector3.Dot(far, forward) < Vector3.Dot(near, forward))
            (far, near) = (near, far);
        var farDepth = Vector3.Dot(far, forward);
        var nearDepth = Vector3.Dot(near, forward);
        if (farDepth <= nearest)
            return;
        if (nearDepth < nearest)
        {
            near = Vector3.Lerp(near, far, (nearest - nearDepth) / (farDepth - nearDepth));
            nearDepth = nearest;
        }

        var side = Vector3.Cross(far / farDepth - near / nearDepth, forward);
        if (!(side.LengthSquared() > 1e-12f))
            return;
        side = Vector3.Normalize(side) * halfWidth;
        var tint = DebugTint(line.Color);
        AddCorner(near, nearDepth, -side);
        AddCorner(far, farDepth, -side);
        AddCorner(far, farDepth, side);
        AddCorner(near, nearDepth, side);

        void AddCorner(Vector3 point, float depth, Vector3 offset) =>
            Corner(_eye + (point / depth + offset) * (line.IsDepthTested ? depth : nearest), new Vector2(0.5f), tint);
    }

    private static Vector4 DebugTint(Color color) => new(color.ToLight() * color.A, color.A);
}
