using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>
/// Switches a tunnel's lamps on only near its mouth. A lamp also lights the ground above it, so from outside they would shine
/// through the hill.
/// </summary>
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
