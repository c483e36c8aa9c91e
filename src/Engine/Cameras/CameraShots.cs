using Slipline.Engine.Motion;

namespace Slipline.Engine.Cameras;

/// <summary>
/// A timeline's camera track: named shots, each through one virtual camera. While the timeline plays, the track controls
/// the view. Where two shots overlap, the view blends during the overlap.
/// </summary>
public sealed class CameraShots : ITimelineTrack
{
    private readonly List<CameraShot> _shots = [];

    /// <summary>The director whose view the track controls. Without one the track shows nothing.</summary>
    public CameraDirector? Director { get; set; }

    public IReadOnlyList<CameraShot> Shots => _shots;
    public float Length { get; private set; }

    internal VirtualCamera? From { get; private set; }
    internal VirtualCamera? To { get; private set; }

    /// <summary>Progress of the blend between the two shots, 0 to 1.</summary>
    internal float Share { get; private set; }

    /// <summary>Adds a shot. Shots are added in the order of their starts; the camera may be assigned later.</summary>
    public CameraShots Shot(string name, float start, float length, VirtualCamera? camera = null)
    {
        _shots.Add(new CameraShot(name, start, start + length) { Camera = camera });
        Length = Math.Max(Length, start + length);
        return this;
    }

    public void Show(float time)
    {
        (From, To, Share) = (null, null, 1);
        for (var i = 0; i < _shots.Count; i++)
        {
            var shot = _shots[i];
            if (shot.Start > time || shot.Camera == null)
                continue;
            var overlap = i > 0 ? _shots[i - 1].End - shot.Start : 0;
            (From, To) = (To, shot.Camera);
            Share = From == null || overlap <= 0 ? 1 : Ease.SineInOut.At(Math.Min(1, (time - shot.Start) / overlap));
        }
        Director?.Take(this);
    }

    public void Stopped() => Director?.Leave(this);
}

public sealed class CameraShot(string name, float start, float end)
{
    public string Name { get; } = name;
    public float Start { get; } = start;
    public float End { get; } = end;
    public VirtualCamera? Camera { get; set; }
}
