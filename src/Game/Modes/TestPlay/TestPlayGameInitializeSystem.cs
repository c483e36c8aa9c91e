/*
 * Sets up a test play race with input, a countdown and the player's car. TestPlaySpawnPoint must
 * already have moved to the map's start, because its position, rotation and spline offset are read
 * here.
 */
using Slipline.Game.Driving;
using Slipline.Game.Race;

namespace Slipline.Game.Modes.TestPlay;

/// <summary>A countdown and a car that cannot be wrecked.</summary>
public sealed class TestPlayGameInitializeSystem(
    IInputFactory inputFactory,
    IPlayerCarFactory playerCarFactory,
    ICountdownFactory countdownFactory
)
{
    public async Task InitializeAsync()
    {
        inputFactory.CreateInput();
        countdownFactory.CreateCountdown();
        // Awaited, so that the car is built before InitializeAsync returns and TestPlayGSM starts
        // the loop.
        await CreatePlayerAsync();
    }

    private async Task CreatePlayerAsync()
    {
        // Without a spawn point there is no position for the car, so the start fails here and
        // TestPlayGSM quits the game.
        var start =
            TestPlaySpawnPoint.Instance ?? throw new InvalidOperationException("Test play begins at a spawn point, and none has started.");
        var car = await playerCarFactory.CreatePlayerCarAsync(
            new WorldPoint(start.Transform.Position, start.Transform.Rotation),
            start.SplineOffset
        );
        car.WithRacingTraction()
            .WithTravelDistanceBasedOnPositionChange()
            .AsNonObstacle()
            .WithNoHpAndDamageReceiver()
            .WithNeutralGearWhileCountdown()
            .Build();
    }
}
