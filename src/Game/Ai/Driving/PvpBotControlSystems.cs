/*
 * Hands an opponent's decisions to its car controller as relative power, top speed and inputs, and
 * adds a push straight to its rigidbody. The systems share no fields: what they exchange with the
 * rest of the AI lies in the entity's components, so the decision systems have to write these
 * first for the values to count in the same frame. Each group lists the components that its loop
 * reads, and an opponent that lacks one of them is skipped.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Config;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Ai;

// These systems pass an opponent's decisions on to its car controller.

public sealed class UpdatePvpBotAdaptivePowerSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.AdaptiveBehaviourRelativePower, GameMatcher.CarController)
    );

    public void Execute()
    {
        foreach (var bot in _bots)
            bot.CarController.SetRelativePower(bot.AdaptiveBehaviourRelativePower);
    }
}

public sealed class UpdatePvpBotMaxSpeedSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.CarController, GameMatcher.TargetSpeed)
    );

    public void Execute()
    {
        // Target speed is kept in m/s but the controller takes km/h, so 20 m/s is passed on as 72.
        foreach (var bot in _bots)
            bot.CarController.SetMaxSpeedKmh(bot.TargetSpeed.FromMeterPerSecondToKMH());
    }
}

public sealed class UpdatePvpBotInputSystem(GameContext game, IStaticDataProvider staticData, ITimeService time) : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.PvpBot,
            GameMatcher.AutoControl,
            GameMatcher.CarController,
            GameMatcher.MaxTurnAngle,
            GameMatcher.SteerInput,
            GameMatcher.ThrottleInput,
            GameMatcher.BrakeInput
        )
    );

    public void Execute()
    {
        foreach (var bot in _bots)
        {
            var car = bot.CarController;
            car.SetSteeringType(SteeringType.Custom);
            car.SetCustomSteerAngle(bot.MaxTurnAngle);

            // Steering to the other side starts from the centre.
            var from = car.SteerInput.Sign() == bot.SteerInput.Sign() ? car.SteerInput : 0;
            // The blend is the share of the remaining steering gap closed in this frame. With a
            // SteerInputLerp of 10 and a frame of 0.02 s it is 0.2, so steering from 0 to 1 first
            // reaches 0.2. The clamp keeps a long frame from overshooting the wanted input.
            var blend = Math.Clamp(staticData.GetPvpBotConfig().SteerInputLerp * time.DeltaTime, 0, 1);
            // Only steering is smoothed; throttle and brake take effect at once.
            car.OverrideInputs(float.Lerp(from, bot.SteerInput, blend), bot.ThrottleInput, bot.BrakeInput, handbrake: 0);
        }
    }
}

/// <summary>Pushes an opponent forward while its behaviour asks for it. Runs in the physics step.</summary>
public sealed class ApplySpeedDifferenceAccelerationToRigidbodySystem(GameContext game, IStaticDataProvider staticData, ITimeService time)
    : IExecuteSystem
{
    private const float KmhPerSecondAtRest = 36;
    private const float FadesOutAtKmh = 300;

    private readonly Group<GameEntity> _bots = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.PvpBot,
            GameMatcher.UseSpeedDifferenceAcceleration,
            GameMatcher.Speed,
            GameMatcher.TargetSpeed,
            GameMatcher.Rigidbody,
            GameMatcher.Grounded,
            GameMatcher.ThrottleInput,
            GameMatcher.SteerInput
        )
    );

    public void Execute()
    {
        foreach (var bot in _bots)
        {
            // The base push shrinks evenly with speed: 36 km/h per second at rest, 18 at 150 km/h,
            // none from 300 km/h on.
            var kmhPerSecond = bot.Speed.FromMeterPerSecondToKMH().RemapClamped(0, FadesOutAtKmh, KmhPerSecondAtRest, 0);
            var shortfall = (bot.TargetSpeed - bot.Speed).FromMeterPerSecondToKMH();
            // The curve adds to the push only below the target speed. At or above it the base push
            // alone remains.
            if (shortfall > 0)
                kmhPerSecond += staticData.GetPvpBotConfig().AdditionalAccelerationFromSpeedKmhDifferenceCurve.Evaluate(shortfall);

            // Braking for a bend must not be undone by the push, so it scales with throttle and
            // fades with steering: full throttle at half steering leaves 0.5.
            var share = Math.Clamp(bot.ThrottleInput, 0, 1) * (1 - MathF.Abs(bot.SteerInput));
            var forward = Vector3.Transform(Vector3.UnitZ, bot.Rigidbody.Rotation);
            // Writing the velocity directly makes the gain independent of the car's mass. A push
            // of 36 km/h per second is 10 m/s per second, which adds 0.2 m/s in a step of 0.02 s.
            bot.Rigidbody.Velocity += forward * (kmhPerSecond.FromKMHToMeterPerSecond() * share * time.DeltaTime);
        }
    }
}
