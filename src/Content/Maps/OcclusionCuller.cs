using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>Hides the pieces of a map that lie behind hills and buildings for the current viewpoint. From off the road every piece is shown.</summary>
/// <param name="sights">As <see cref="Sightlines.Find"/> gives them.</param>
internal sealed class OcclusionCuller(RoadLayout road, MeshRenderer[] pieces, bool[] sights) : Component, IPostLateUpdate
{
    private const int OffTheRoad = -1;

    /// <summary>Metres beyond the edge of the road up to which the view is much like the one from the road.</summary>
    private const float MaxBeside = 1.5f;

    private int _section = OffTheRoad;

    /// <summary>Has hidden pieces prepared too, or each bend would bring a long frame.</summary>
    protected override void OnEnabled() => Host.Drawing.Upcoming.AddRange(pieces);

    public void PostLateUpdate()
    {
        var eye = Host.Drawing.Viewpoint.Position;
        var (distance, offset) = road.Find(eye.X, eye.Z);
        var isOnRoad = MathF.Abs(offset) < road.HalfWidth + MaxBeside && eye.Y < road.HeightAt(distance) + Sightlines.EyeHeight;
        var section = isOnRoad ? (int)(road.Wrap(distance) / Sightlines.Section) : OffTheRoad;
        if (section == _section)
            return;
        _section = section;
        for (var i = 0; i < pieces.Length; i++)
            pieces[i].Enabled = section == OffTheRoad || sights[section * pieces.Length + i];
    }
}
