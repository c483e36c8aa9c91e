/*
 * Turns the choice of whether cars pass through each other into request entities, which other
 * systems carry out. The service works the choice out from the save and the remote config, and
 * asks again when the setting changes or the remote config reports ready. It does not touch the
 * cars itself: the factory creates an entity whose flag says which way to switch.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Config;

namespace Slipline.Game.Ai;

/// <summary>Stores whether the player and the opponents pass through each other.</summary>
public interface IGhostSystemService
{
    bool CanBeChangedInSettings { get; }
    bool IsGhost { get; }

    /// <summary>Also changes a running race.</summary>
    void SetIsGhost(bool isGhost);
}

public sealed class GhostSystemService(
    ISaveLoad saveLoad,
    IRemoteConfigService remoteConfig,
    IGhostSystemFactory requests,
    GameContext game,
    IGameLogger logger
) : IGhostSystemService, IFirstPassLoader
{
    private const string SaveKey = "obshlzsydhawk";

    private readonly Group<GameEntity> _racers = game.GetGroup(GameMatcher.AnyOf(GameMatcher.Player, GameMatcher.PvpBot));

    public int LoadPriority => 50001;

    public bool CanBeChangedInSettings =>
        remoteConfig.GetBool(RemoteConfigKeys.BattleGhostSettingsEnabled, RemoteConfigKeys.BattleGhostSettingsEnabledDefaultValue);
    /// <summary>
    /// False whenever the remote config locks the setting, even if true was saved earlier.
    /// Otherwise the saved choice wins, and the remote value counts while nothing is saved.
    /// </summary>
    public bool IsGhost =>
        CanBeChangedInSettings
        && saveLoad.GetBool(SaveKey, remoteConfig.GetBool(RemoteConfigKeys.BattleGhost, RemoteConfigKeys.BattleGhostDefaultValue));

    public Task LoadAsync()
    {
        remoteConfig.SubscribeOnRemoteConfigReady(TryCreateRequest);
        return Task.CompletedTask;
    }

    public void SetIsGhost(bool isGhost)
    {
        // Saved first, since the request follows IsGhost, which reads the save back.
        saveLoad.SetBool(SaveKey, isGhost);
        TryCreateRequest();
    }

    private void TryCreateRequest()
    {
        // With fewer than two racers there is no pair to switch, so a choice made then is only
        // saved.
        if (_racers.Count < 2)
            return;
        if (IsGhost)
            requests.CreateDisableCollisionsBetweenCharactersRequest();
        else
            requests.CreateEnableCollisionsBetweenCharactersRequest();
        logger.Log(GameLogType.Game, $"Create {(IsGhost ? "disable" : "enable")} collisions between cars request.");
    }
}

/// <summary>Creates requests to change the collisions. A new request replaces one that is still waiting.</summary>
public interface IGhostSystemFactory
{
    void CreateEnableCollisionsBetweenCharactersRequest();
    void CreateDisableCollisionsBetweenCharactersRequest();
}

public sealed class GhostSystemFactory(GameContext game) : IGhostSystemFactory
{
    private readonly Group<GameEntity> _requests = game.GetGroup(
        GameMatcher.AnyOf(GameMatcher.EnableCollisionsBetweenCharactersRequest, GameMatcher.DisableCollisionsBetweenCharactersRequest)
    );

    public void CreateEnableCollisionsBetweenCharactersRequest() => OnlyRequest().isEnableCollisionsBetweenCharactersRequest = true;

    public void CreateDisableCollisionsBetweenCharactersRequest() => OnlyRequest().isDisableCollisionsBetweenCharactersRequest = true;

    private GameEntity OnlyRequest()
    {
        // An enable and a disable request must not wait together, or the result would depend on
        // which is processed last.
        foreach (var waiting in _requests)
            waiting.Destroy();
        return CreateEntity.Empty();
    }
}
