using Slipline.Engine.Entities;
using Slipline.Game.Ecs;

namespace Slipline;

/// <summary>The course of one campaign race.</summary>
public sealed class CampaignRaceRecord
{
    private readonly List<(float Distance, bool IsPlayer)> _cars = [];
    private int _frames;
    private int _framesInTheLead;
    private int _ghostsNow;

    public bool IsWon { get; private set; }
    public float Seconds => _frames * TestGame.FrameSeconds;
    public float LeadShare => (float)_framesInTheLead / _frames;
    public float MeanKmh { get; private set; }

    /// <summary>How often an opponent drove through the player as a ghost.</summary>
    public int Ghosts { get; private set; }

    /// <summary>One entry for each gate that eliminated a car, including the finish.</summary>
    public List<Gate> Gates { get; } = [];

    /// <summary>Call this before each frame.</summary>
    public void Note(Group<GameEntity> cars)
    {
        _frames++;
        if (cars.Count < _cars.Count)
            NoteGate();
        _cars.Clear();
        var ghosts = 0;
        foreach (var car in cars)
        {
            _cars.Add((car.SplineTotalTravelDistance, car.isPlayer));
            if (car.isPassingThroughPlayer)
                ghosts++;
        }
        if (ghosts > _ghostsNow)
            Ghosts++;
        _ghostsNow = ghosts;
        _cars.Sort();
        if (_cars is [.., { IsPlayer: true }])
            _framesInTheLead++;
    }

    public void End(bool isWon, float metres)
    {
        NoteGate();
        IsWon = isWon;
        MeanKmh = metres / Seconds * 3.6f;
    }

    private void NoteGate()
    {
        var opponents = _cars.FindAll(static car => !car.IsPlayer);
        var player = _cars.Find(static car => car.IsPlayer);
        Gates.Add(
            new(
                _cars[1].Distance - _cars[0].Distance,
                opponents[^1].Distance - opponents[0].Distance,
                player.Distance - opponents[0].Distance
            )
        );
    }

    /// <param name="LastGap">Metres between the last two cars.</param>
    /// <param name="OpponentSpread">Metres between the first and the last opponent.</param>
    /// <param name="PlayerMargin">Metres by which the player leads the last opponent.</param>
    public readonly record struct Gate(float LastGap, float OpponentSpread, float PlayerMargin);
}
