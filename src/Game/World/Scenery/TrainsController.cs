/*
 * Moves the trains of one line along a closed spline and lends a pooled view to those within
 * VisibleRange of the player. Initialize supplies the pool and the player group and has to run
 * before Execute. Execute spreads the trains on its first pass, advances them, then shows or hides
 * them by distance. TearDown returns the views and clears the flag, so that the next Execute
 * spreads the trains anew.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.World;

/// <summary>The trains of one line. They always run, but only those near the player have a view.</summary>
public sealed class TrainsController(WaypointSpline waypointSpline, int trainsCount) : Component
{
    private readonly TrainData[] _trains = new TrainData[trainsCount];
    private bool _isTrainsPositionsInitialized;
    private IPool<TrainView> _trainViewPool = null!;
    private Group<GameEntity> _players = null!;

    public int TrainsCount => _trains.Length;

    /// <summary>km/h; negative against the road's direction.</summary>
    public float TrainSpeed { get; init; } = 90;

    /// <summary>Metres of road from the player within which a train is shown.</summary>
    public float VisibleRange { get; init; } = 900;

    /// <summary>Metres by which the start of the trains is shifted.</summary>
    public float SpawnOffset { get; init; }

    public float OffsetX { get; init; }

    public void Initialize(GameContext game, IPool<TrainView> trainViewPool)
    {
        _trainViewPool = trainViewPool;
        _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.SplineTravelDistanceInLoop));
    }

    public void Execute()
    {
        if (!waypointSpline.IsValid)
            return;
        if (!_isTrainsPositionsInitialized)
        {
            _isTrainsPositionsInitialized = true;
            ResetTrainsPositions();
        }
        MoveTrains();
        UpdateTrainsView();
    }

    /// <summary>Spreads the trains along the line again for the next race.</summary>
    public void TearDown()
    {
        _isTrainsPositionsInitialized = false;
        for (var i = 0; i < _trains.Length; i++)
            Hide(ref _trains[i]);
    }

    /// <summary>
    /// With From 200, Length 1000, four trains and a SpawnOffset of 300, they start at 500, 750,
    /// 1000 and, wrapped from 1250, at 250.
    /// </summary>
    private void ResetTrainsPositions()
    {
        for (var i = 0; i < _trains.Length; i++)
            _trains[i].DistanceAcrossSpline = waypointSpline.LoopDistance(
                waypointSpline.From + SpawnOffset + waypointSpline.Length / _trains.Length * i
            );
    }

    private void MoveTrains()
    {
        // At 90 km/h, or 25 m/s, a frame of 0.02 s gives 0.5 m. A negative step is wrapped by
        // LoopDistance too.
        var step = TrainSpeed.FromKMHToMeterPerSecond() * Host.Clock.DeltaTime;
        for (var i = 0; i < _trains.Length; i++)
            _trains[i].DistanceAcrossSpline = waypointSpline.LoopDistance(_trains[i].DistanceAcrossSpline + step);
    }

    private void UpdateTrainsView()
    {
        foreach (var player in _players)
        {
            for (var i = 0; i < _trains.Length; i++)
            {
                if (MathF.Abs(_trains[i].DistanceAcrossSpline - player.SplineTravelDistanceInLoop) <= VisibleRange)
                    Show(ref _trains[i]);
                else
                    Hide(ref _trains[i]);
            }
        }
    }

    /// <summary>
    /// Takes a view only if the train has none, but moves it on each call. The ref matters:
    /// TrainData is a struct, and a copy would lose the new View.
    /// </summary>
    private void Show(ref TrainData train)
    {
        if (train.View == null)
        {
            train.View = _trainViewPool.RetrieveElement(Vector3.Zero, Quaternion.Identity);
            train.View.OnShown(
                TrainSpeed < 0 ? DirectionAlongSpline.BackwardAlongSpline : DirectionAlongSpline.ForwardAlongSpline,
                OffsetX
            );
        }
        train.View.MoveTo(waypointSpline, train.DistanceAcrossSpline);
    }

    private void Hide(ref TrainData train)
    {
        if (train.View == null)
            return;
        _trainViewPool.ReturnElement(train.View);
        // Without this, the next Hide would return the same view again.
        train.View = null;
    }

    private struct TrainData
    {
        public float DistanceAcrossSpline;
        public TrainView? View;
    }
}
