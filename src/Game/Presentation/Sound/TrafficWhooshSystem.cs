using Slipline.Engine.Entities;

namespace Slipline.Game.Presentation;

/// <summary>Plays a whoosh for each traffic car that the player passes or meets, louder at speed and deeper for large vehicles.</summary>
public sealed class TrafficWhooshSystem(GameContext game, RaceSpeaker speaker, ITimeService time) : IExecuteSystem
{
    /// <summary>Seconds from the start of the clip to its loudest moment, when the cars have to be side by side.</summary>
    private const float Lead = 0.2f;

    /// <summary>Metres to the side from which a car is not heard.</summary>
    private const float MaxDistance = 9;

    private const float HeavyMass = 3000;
    private const float HeavyPitch = 0.72f;
    private const float HeavyVolume = 1.5f;

    /// <summary>From the closing speed in m/s.</summary>
    private static readonly RemapValue Volume = new(8, 65, 0.08f, 0.5f);

    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.Transform, GameMatcher.Rigidbody)
    );
    private readonly Group<GameEntity> _traffic = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.Transform, GameMatcher.Rigidbody)
    );

    public void Execute()
    {
        foreach (var player in _players)
        foreach (var car in _traffic)
            Hear(player, car);
    }

    private void Hear(GameEntity player, GameEntity car)
    {
        var away = car.Transform.Position - player.Transform.Position;
        var aside = MathF.Abs(Vector3.Dot(away, player.Transform.Right));
        if (aside > MaxDistance)
            return;
        var closing = Vector3.Dot(player.Rigidbody.Velocity - car.Rigidbody.Velocity, player.Transform.Forward);
        if (MathF.Abs(closing) < Volume.InputRange.X)
            return;
        // Once for each car: in the one frame in which the time until they are side by side falls below the lead.
        var left = Vector3.Dot(away, player.Transform.Forward) / closing;
        if (left > Lead || left + time.DeltaTime <= Lead)
            return;

        var isHeavy = car.Rigidbody.Mass > HeavyMass;
        var volume = MathF.Abs(closing).RemapClamped(Volume) * (1 - aside / MaxDistance);
        speaker.PlayAnyFrom(
            car.Transform.Position,
            speaker.Clips.CloseCalls,
            volume * (isHeavy ? HeavyVolume : 1),
            isHeavy ? HeavyPitch : 1
        );
    }
}
