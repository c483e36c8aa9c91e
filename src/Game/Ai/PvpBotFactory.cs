using Slipline.Game.Config;
using Slipline.Game.Driving;
using Slipline.Game.Garage;
using Slipline.Game.Modes;
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline.Game.Ai;

/// <summary>Whether an opponent collides with the player's car.</summary>
public enum PvpBotInteractability
{
    WithCollisions = 0,
    Ghost = 1,
}

/// <summary>Creates opponents while a race is set up, after the player's car. The car's view appears in the next frame.</summary>
public interface IPvpBotFactory
{
    /// <param name="botCarHash">The hash of a look, see <see cref="IPvpBotVisualsService"/>.</param>
    /// <param name="splineOffsetX">Metres to the right of the road's line at which it starts.</param>
    /// <param name="splineOffsetZ">Metres along the road at which it starts.</param>
    /// <param name="defaultRelativePower">-1 to 1: from half the power of the player's engine to one and a half times.</param>
    Task<GameEntity> CreateBotWithAdaptiveBehaviourAsync(
        PvpBotInteractability botInteractability,
        int botCarHash,
        WorldPoint worldPoint,
        float splineOffsetX,
        float splineOffsetZ,
        Difficulty difficulty,
        float defaultRelativePower
    );

    /// <summary>The same with a given behaviour; <see cref="BotUtilityAIConfig.WithPace"/> sets its speed.</summary>
    Task<GameEntity> CreateBotWithAdaptiveBehaviourAsync(
        PvpBotInteractability botInteractability,
        int botCarHash,
        WorldPoint spawnPoint,
        float splineOffsetX,
        float splineOffsetZ,
        BotUtilityAIConfig utilityAIConfig,
        float defaultRelativePower
    );
}

public sealed class PvpBotFactory(
    IIdentifierService identifiers,
    IStaticDataProvider staticData,
    IPvpBotVisualsService visuals,
    IPvpBotAiConfigProvider aiConfigs,
    IPvpBotUtilityAIFactory utilityAIs,
    ICarTemplateLoader templates,
    IDriverFactory drivers
) : IPvpBotFactory
{
    public async Task<GameEntity> CreateBotWithAdaptiveBehaviourAsync(
        PvpBotInteractability botInteractability,
        int botCarHash,
        WorldPoint worldPoint,
        float splineOffsetX,
        float splineOffsetZ,
        Difficulty difficulty,
        float defaultRelativePower
    ) =>
        await CreateBotWithAdaptiveBehaviourAsync(
            botInteractability,
            botCarHash,
            worldPoint,
            splineOffsetX,
            splineOffsetZ,
            aiConfigs.FindAdaptiveBehaviourConfigForDifficulty(difficulty),
            defaultRelativePower
        );

    public async Task<GameEntity> CreateBotWithAdaptiveBehaviourAsync(
        PvpBotInteractability botInteractability,
        int botCarHash,
        WorldPoint spawnPoint,
        float splineOffsetX,
        float splineOffsetZ,
        BotUtilityAIConfig utilityAIConfig,
        float defaultRelativePower
    )
    {
        // Everything that can fail runs before the entity is created, so that a failure leaves no incomplete car.
        var layer = LayerOf(botInteractability);
        var config = staticData.GetPvpBotConfig();
        var id = identifiers.Next();
        var utilityAI = utilityAIs.CreateUtilityAI(utilityAIConfig, id);
        var look = visuals.GetCarConfig(botCarHash);
        var template = await templates.LoadCarTemplateAsync(look.CarTemplateAddress);
        await drivers.PrewarmPoolAsync(DriverFactory.PvpBotKey);

        var bot = CreateEntity.Empty().AddId(id);
        bot.isPvpBot = true;
        bot.isGameCharacter = true;
        bot.isReadSpeedFromRigidbody = true;
        bot.isHitableWithBackgroundCar = true;
        bot.isCalculateTimeBeforeAfterPlayer = true;
        bot.isInteractableWithBackgroundCars = true;
        bot.isGameCharacterToMoveAwayFrom = true;
        bot.isTrackNearPlayer = botInteractability == PvpBotInteractability.Ghost;
        return bot.ReadPositionFromTransform()
            .ReadForwardFromTransform()
            .AddTrackTravelDistanceAlgorithmAfterCountdownFinish(TravelDistanceAlgorithmType.Spline)
            .TrackSplineTravelDistance(splineOffsetZ)
            .AddAutoControl(config.AutoControlConfig, splineOffsetX, DirectionAlongSpline.ForwardAlongSpline)
            .AddAdvancedPathfind(config.PathfindConfig)
            .AddRandomDeviationWhilePathfinding(splineOffsetX)
            .AddUtilityAI(utilityAI)
            .AddAdaptiveBehaviourDefaultRelativePower(defaultRelativePower)
            .SetTargetSpeed(0)
            .AddUsername(look.CarName)
            .InitOffscreenIndicator(config.OffscreenIndicatorScaleFromDistance)
            .RegisterCollisionCallbacks(static contact => contact.isPvpBotCollisionCallback = true, RegisterCollisionType.Stay)
            .ScheduleSpawnView(template, spawnPoint.position, spawnPoint.rotation)
            .SetupNearPlayerVariables(config.NearPlayerEnterRange, config.NearPlayerExitRange)
            .ModifyCustomLayerInTransformAndChildren(layer);
    }

    private static int LayerOf(PvpBotInteractability interactability) =>
        interactability switch
        {
            PvpBotInteractability.WithCollisions => Layers.PvpBotPlayerInteraction,
            PvpBotInteractability.Ghost => Layers.PvpBotNoPlayerInteraction,
            _ => throw new NotImplementedException($"{interactability} is not supported."),
        };
}
