using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>A lamp lights all that lies above it too. So those of a tunnel come up only at its mouth, when the hill is out of sight.</summary>
internal sealed class TunnelLamps(RoadLayout road, Lamp[] lamps) : Component, IPostLateUpdate
{
    private const float Approach = 45;
    private const float Steps = 20;

    private readonly Color[] _colors = [.. lamps.Select(static lamp => lamp.Color)];
    private readonly (float From, float To)[] _tunnels = [.. road.Tunnels];
    private float _strength = -1;

    public void PostLateUpdate()
    {
        var eye = Host.Drawing.Viewpoint.Position;
        var (distance, away) = (road.Find(eye.X, eye.Z).Distance, Approach);
        foreach (var (from, to) in _tunnels)
            away = MathF.Min(away, MathF.Max(0, MathF.Max(from - distance, distance - to)));
        var strength = MathF.Round((1 - away / Approach) * Steps) / Steps;
        if (strength == _strength)
            return;
        _strength = strength;
        for (var i = 0; i < lamps.Length; i++)
        {
            lamps[i].Color = _colors[i] * strength;
            lamps[i].Enabled = strength > 0;
        }
    }
}
