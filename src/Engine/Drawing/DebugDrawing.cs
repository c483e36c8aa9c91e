namespace Slipline.Engine.Drawing;

/// <param name="Until">Real time after which the line is removed.</param>
public readonly record struct DebugLine(Vector3 From, Vector3 To, Color Color, bool IsDepthTested, double Until);

public readonly record struct DebugSphere(Vector3 Center, float Radius, Color Color);

public readonly record struct DebugText(Vector3 Position, string Text, float Size, Color Color);

/// <summary>A component that draws gizmos. It is called at the end of every frame while <see cref="DebugDrawing.ShowsGizmos"/> is on.</summary>
public interface IDrawGizmos
{
    void DrawGizmos();
}

/// <summary>Lines, spheres and texts that developers draw over the scene. They can be read until the next frame begins.</summary>
public sealed class DebugDrawing
{
    private readonly List<DebugLine> _lines = [];
    private double _now;

    public IReadOnlyList<DebugLine> Lines => _lines;
    public List<DebugSphere> Spheres { get; } = [];
    public List<DebugText> Texts { get; } = [];
    public bool IsEmpty => Lines.Count + Spheres.Count + Texts.Count == 0;

    /// <summary>Whether the frame has a gizmo pass.</summary>
    public bool ShowsGizmos { get; set; }
    public bool IsInGizmoPass { get; internal set; }
    public Color GizmoColor { get; set; } = Color.White;

    /// <param name="seconds">Real seconds for which the line stays; 0 is this frame only.</param>
    public void AddLine(Vector3 from, Vector3 to, Color color, float seconds = 0, bool isDepthTested = true) =>
        _lines.Add(new DebugLine(from, to, color, isDepthTested, _now + seconds));

    internal void BeginFrame(double realTime)
    {
        _now = realTime;
        Spheres.Clear();
        Texts.Clear();
        var kept = 0;
        for (var i = 0; i < _lines.Count; i++)
            if (_lines[i].Until > realTime)
                _lines[kept++] = _lines[i];
        _lines.RemoveRange(kept, _lines.Count - kept);
    }
}
