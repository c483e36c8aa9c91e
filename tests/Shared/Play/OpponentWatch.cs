using Slipline.Engine.Entities;
using Slipline.Engine.Physics;
using Slipline.Game.Ai;
using Slipline.Game.Ecs;
using Slipline.Game.World;

namespace Slipline;

/// <summary>Counts an opponent's mistakes that a player would notice.</summary>
internal sealed class OpponentWatch
{
    /// <summary>The lead in metres from which the chase cameras show an opponent well enough to see it pass through a car.</summary>
    private const float InViewFrom = -8;
    private const float InViewTo = 150;

    private const float StuckKmh = 10;

    /// <summary>Steering in degrees: smaller movements of the front wheels are not visible.</summary>
    private const float VisibleSwing = 0.5f;

    private readonly GameEntity _player;
    private readonly Group<GameEntity> _traffic = Contexts.sharedInstance.game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.SplineTotalTravelDistance, GameMatcher.SplineOffsetX, GameMatcher.Size3D)
    );
    private readonly HashSet<int> _passedThrough = new(256);
    private float _stuckFor;
    private float _wheelExtreme;
    private int _wheelDirection = 1;
    private bool _wasHit;

    public OpponentWatch(GameEntity bot, GameEntity player)
    {
        Bot = bot;
        _player = player;
        bot.CarController.onCollision += OnCollision;
    }

    public GameEntity Bot { get; }
    public float Lead => Bot.SplineTotalTravelDistance - _player.SplineTotalTravelDistance;

    public float Seconds { get; private set; }
    public float SecondsWithin60Metres { get; private set; }
    public float SecondsInView { get; private set; }
    public float SecondsBraking { get; private set; }
    public float LongestStuck { get; private set; }
    public int BarrierContacts { get; private set; }

    /// <summary>Number of visible changes of the steering direction.</summary>
    public int WheelSwings { get; private set; }

    /// <summary>Traffic cars that the opponent passed through in the player's view.</summary>
    public int PassThroughs { get; private set; }
    public int OncomingPassThroughs { get; private set; }

    /// <summary>Collisions in which the opponent hit the player from behind.</summary>
    public int Rams { get; private set; }

    public void Look(float seconds)
    {
        Seconds += seconds;
        SecondsWithin60Metres += MathF.Abs(Lead) <= 60 ? seconds : 0;
        SecondsBraking += Bot.CarController.RawBrakeInput > 0.1f ? seconds : 0;
        _stuckFor = Bot.CarController.SpeedKmh < StuckKmh ? _stuckFor + seconds : 0;
        LongestStuck = MathF.Max(LongestStuck, _stuckFor);

        if (Bot.hasCooldownAfterHit && !_wasHit && Bot.GapTo(_player) > -1)
            Rams++;
        _wasHit = Bot.hasCooldownAfterHit;

        LookAtWheels();
        if (Lead is < InViewFrom or > InViewTo)
            return;
        SecondsInView += seconds;
        if (!Bot.isInteractableWithBackgroundCars)
            LookAtTraffic();
    }

    private void LookAtWheels()
    {
        var angle = Bot.CarController.SteerInput * Bot.CarController.MaxSteerAngle;
        var moved = (angle - _wheelExtreme) * _wheelDirection;
        if (moved < -VisibleSwing)
        {
            WheelSwings++;
            _wheelDirection = -_wheelDirection;
        }
        if (moved is > 0 or < -VisibleSwing)
            _wheelExtreme = angle;
    }

    private void LookAtTraffic()
    {
        foreach (var car in _traffic)
        {
            if (!Bot.Overlaps(car) || !_passedThrough.Add(car.Id))
                continue;
            PassThroughs++;
            if (car.TargetMovingDirectionAlongSpline == DirectionAlongSpline.BackwardAlongSpline)
                OncomingPassThroughs++;
        }
    }

    private void OnCollision(Collision collision)
    {
        if (collision.Other.Layer == Layers.Wall)
            BarrierContacts++;
    }
}
