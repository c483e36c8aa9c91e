using Slipline.Engine.Entities;
using Slipline.Engine.Input;
using Slipline.Game.Ecs;
using Slipline.Game.World;

namespace Slipline;

/// <summary>Drives from gate to gate in the drift event, and starts a drift with the handbrake before each.</summary>
/// <param name="attention">Probability that the driver starts another drift before an open combo ends.</param>
public sealed class GateDrifter(float kmh, float attention) : Driver
{
    private const float SlideSecondsBeforeGate = 0.75f;
    private const float ComboSecondsToRenew = 0.9f;
    private const float HandbrakeSeconds = 0.3f;
    private const float WidestSlideDegrees = 22;

    private readonly Group<GameEntity> _gates = Contexts.sharedInstance.game.GetGroup(
        GameMatcher.AllOf(GameMatcher.DriftPointsMultiplier, GameMatcher.Active, GameMatcher.Transform)
    );
    private readonly Group<MetaEntity> _combos = Contexts.sharedInstance.meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.DriftTracker, MetaMatcher.TimeLeft)
    );

    // A drift run has no randomness of its own, so without this all runs would be identical.
    private readonly float _kmh = kmh + RandomSource.Rules.Range(-3f, 3f);
    private bool _isDistracted;
    private float _flickLeft;
    private float _flickSide;

    /// <summary>Slow, and loses the combo after one or two gates.</summary>
    public static GateDrifter Beginner() => new(55, attention: 0.8f);

    /// <summary>Connects the gates in one drift for as long as possible.</summary>
    public static GateDrifter Good(float kmh = 65) => new(kmh, attention: 1);

    public override void Drive(InputState input, GameEntity car, IRaceMapSpline road)
    {
        if (NextGate(car) is not { } gate)
            return;

        var velocity = car.Rigidbody.Velocity with { Y = 0 };
        var speed = velocity.Length();
        var way = (gate.Position - car.WorldPosition) with { Y = 0 };
        var course = speed > 5 ? Vector3.Normalize(Vector3.Normalize(velocity) + car.Forward * 0.7f) : car.Forward;
        // Aim in front of the gate, so that the car passes it straight.
        var aim = way - gate.Forward * MathF.Min(way.Length() * 0.35f, 18);
        var angle = Angles.Signed(course with { Y = 0 }, aim, Vector3.UnitY);
        var slide = MathF.Abs(Angles.Signed(velocity, car.Forward with { Y = 0 }, Vector3.UnitY));

        var comboLeft = _combos.Count > 0 ? _combos.Single().TimeLeft : 0;
        if (comboLeft == 0 || comboLeft > ComboSecondsToRenew)
            _isDistracted = comboLeft > 0 && RandomSource.Rules.Range(0f, 1f) > attention;
        var wantsSlide =
            (comboLeft < ComboSecondsToRenew && !_isDistracted) || (way.Length() < speed * SlideSecondsBeforeGate && comboLeft < 1.9f);
        _flickLeft -= TestGame.FrameSeconds;
        if (wantsSlide && _flickLeft < -HandbrakeSeconds && speed > 9)
        {
            _flickLeft = HandbrakeSeconds;
            _flickSide = angle >= 0 ? 1 : -1;
        }

        var isFlicking = _flickLeft > 0 && slide < WidestSlideDegrees;
        input.Set(Key.Space, isFlicking);
        input.Set(PadAxis.LeftX, isFlicking ? _flickSide : Math.Clamp(angle * 0.07f - car.Rigidbody.AngularVelocity.Y * 0.4f, -1, 1));
        Hold(input, car, MathF.Abs(angle) > 60 ? MathF.Min(_kmh, 45) : _kmh);
    }

    /// <summary>The nearest gate that is still ahead of the car.</summary>
    private Transform? NextGate(GameEntity car)
    {
        Transform? next = null;
        var least = float.MaxValue;
        foreach (var gate in _gates)
        {
            var way = gate.Transform.Position - car.WorldPosition;
            if (
                Vector3.Dot(way, gate.Transform.Forward) < 0
                || Vector3.Dot(way, car.Forward) < -0.5f * way.Length()
                || way.Length() >= least
            )
                continue;

            next = gate.Transform;
            least = way.Length();
        }
        return next;
    }
}
