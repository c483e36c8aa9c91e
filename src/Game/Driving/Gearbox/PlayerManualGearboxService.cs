/*
 * Stores the player's choice of gearbox and announces changes. Saving raises onGearboxTypeChanged,
 * and ModifyPlayerCarControllerGearboxOnChangeService, which subscribes once loaded, switches the
 * cars in play.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Driving;

public enum GearboxType
{
    Automatic = 0,
    Manual = 1,
}

/// <summary>Whether the player has chosen the manual gearbox.</summary>
public interface IPlayerManualGearboxService
{
    event Action<GearboxType>? onGearboxTypeChanged;
    GearboxType GetSavedGearboxType();
    void SaveGearboxType(GearboxType gearboxType);
}

public sealed class PlayerManualGearboxService(ISaveLoad saveLoad) : IPlayerManualGearboxService
{
    private const string SaveKey = "pl.grbx";

    public event Action<GearboxType>? onGearboxTypeChanged;

    /// <summary>
    /// Automatic is the fallback passed for a player who has not chosen yet.
    /// </summary>
    public GearboxType GetSavedGearboxType() => saveLoad.GetEnum(SaveKey, GearboxType.Automatic);

    public void SaveGearboxType(GearboxType gearboxType)
    {
        // Saved before the event, so that a handler that reads the setting gets the new value. The
        // event is raised even if the type is the same as before.
        saveLoad.SetEnum(SaveKey, gearboxType);
        onGearboxTypeChanged?.Invoke(gearboxType);
    }
}

/// <summary>Applies a change of the gearbox setting at once, also during a race.</summary>
public sealed class ModifyPlayerCarControllerGearboxOnChangeService(IPlayerManualGearboxService gearbox, GameContext game)
    : IFirstPassLoader
{
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.CarController));

    public int LoadPriority => 50006;

    public Task LoadAsync()
    {
        gearbox.onGearboxTypeChanged += type =>
        {
            // The group is read when the event comes, not when subscribing. With no car present
            // nothing happens, and the next one takes the saved setting on spawn.
            foreach (var player in _players)
                player.CarController.SetIsAutomaticGearbox(type == GearboxType.Automatic);
        };
        return Task.CompletedTask;
    }
}
