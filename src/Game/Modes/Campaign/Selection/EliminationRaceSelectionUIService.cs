/*
 * Decides whether a click on a race card starts the race or opens a warning, and moves the player
 * between the cards, the warning, the store and the mode selection. The caller hands in the action
 * that starts play; it is kept so that the cards can be shown again after a visit to the store. A
 * click compares the selected car with the current race, first by tier and then by performance
 * points. Both warnings lead to the store, whose closing brings the cards back.
 */
using System.Globalization;
using Slipline.Game.Garage;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Shows the race cards, and checks the selected car before a race starts.</summary>
public interface IEliminationRaceSelectionUIService
{
    void InstantShow(Action startPlay);
    void ShowScreenFromGameModeSelection(Action startPlay);

    /// <summary>Hides the cards and the warning at once.</summary>
    void HideScreen();
}

public sealed class EliminationRaceSelectionUIService(
    ILocalizationProvider localization,
    IFullScreenUIService ui,
    IGameModeSelectorUIService modeSelection,
    IEliminationRaceProgressionService progression,
    IEliminationRaceConfigProvider configs,
    IPlayerCarSelector carSelector,
    IPlayerCarSkinController cars,
    ITravel travel
) : IEliminationRaceSelectionUIService
{
    /// <summary>
    /// Does nothing until one of the show methods replaces it, so it never has to be tested for
    /// null.
    /// </summary>
    private Action _startPlay = static () => { };

    /// <summary>
    /// Task-returning work is wrapped and forgotten here because the screen takes plain actions.
    /// </summary>
    private EliminationRaceSelectionScreenUIEntity Actions => new(() => ReturnToModesAsync().Forget(), Click_RaceCard);

    public void InstantShow(Action startPlay)
    {
        // Stored before the cards are shown, and used again by Click_RaceCard and UpgradeWarning.
        _startPlay = startPlay;
        ShowCards();
    }

    public void ShowScreenFromGameModeSelection(Action startPlay)
    {
        _startPlay = startPlay;
        // The mode selection slides out while the cards come in; neither waits for the other, and
        // the caller does not wait for either.
        Task.WhenAll(
                modeSelection.AnimateSlideHideAsync(),
                ui.ShowAsync<EliminationRaceSelectionScreen, EliminationRaceSelectionScreenUIEntity>(Actions)
            )
            .Forget();
    }

    public void HideScreen()
    {
        ui.InstantHide<EliminationRaceSelectionScreen>();
        CloseWarning();
    }

    private void ShowCards() => ui.InstantShow<EliminationRaceSelectionScreen, EliminationRaceSelectionScreenUIEntity>(Actions);

    /// <summary>
    /// Going back is ignored once a journey has begun, so the mode selection does not slide in over
    /// it. The warning is closed at once, while the cards leave with their animation.
    /// </summary>
    private Task ReturnToModesAsync()
    {
        if (travel.IsUnderWay)
            return Task.CompletedTask;

        CloseWarning();
        return Task.WhenAll(modeSelection.AnimateSlideShowAsync(), ui.HideAsync<EliminationRaceSelectionScreen>());
    }

    /// <summary>
    /// The click carries no race number: whichever card was pressed, the current race is the one
    /// checked and started.
    /// </summary>
    private void Click_RaceCard()
    {
        var number = progression.GetCurrentRaceNumber();
        // Without a config for the current race number the click has no effect.
        if (configs.FindRaceConfig(number) is not { } race)
            return;

        // The tier belongs to the chapter, the points to the single race. A race that was found is
        // taken to have a chapter, hence no null check.
        var tier = configs.FindChapterConfig(number.ChapterIndex)!.RequiredPlayerCarLevel;
        var car = carSelector.CalculateSelectedCarUIEntity();
        // Tier comes first, because points cannot make up for a car of too low a tier. With the
        // tier met and a target of 500, a car of 450 points gets the upgrade warning, while one of
        // exactly 500 starts the race.
        if (car.CarLevel < tier)
            ShowWarning(CarWarning(tier, race.PlayerTargetPp));
        else if (car.CarPerformancePoints < race.PlayerTargetPp)
            ShowWarning(UpgradeWarning(tier, race.PlayerTargetPp));
        else
            _startPlay();
    }

    /// <summary>
    /// Tells a player who owns a fitting car to select it, and one who owns none to buy one. The
    /// store opens on the car tab at the required tier, with switching to other tiers turned off.
    /// </summary>
    private EliminationRaceWarningUIEntity CarWarning(CarTierLevel tier, int points)
    {
        // Only cars of exactly this tier count. The hash is checked before its settings are looked
        // up, so the lookup is skipped for a hash the controller does not have.
        var isOwned = cars.GetUnlockedSkinHashes()
            .Any(hash => cars.HasSkinWithHash(hash) && cars.FindSkinSettingsByHash(hash).Config.CarTierLevel == tier);
        var description = isOwned
            ? Text("warn.elimin.car_nonselectdescr", "Select a Class {0} car from the Store to play this campaign")
            : Text("warn.elimin.car_nonavailabledescr", "Purchase a Class {0} car from the Store to play this campaign");
        // The tier is put in after localization, so each translation can place {0} where its
        // grammar needs it. PlayAnywayAction stays null, which leaves the player no way past a
        // missing tier.
        return new()
        {
            Header = isOwned
                ? Text("warn.elimin.car_nonselect", "Car not selected")
                : Text("warn.elimin.car_nonavailable", "No cars available"),
            Description = string.Format(CultureInfo.InvariantCulture, description, tier.ToFormattedString()),
            ActionButtonText = Text("warn.elimin.car_action", "Store"),
            ActionType = EliminationRaceWarningActionType.Cars,
            RequiredCarTierLevel = tier,
            RecommendedPerformancePoints = points,
            CloseAction = CloseWarning,
            ActionButtonAction = () =>
                OpenStore(SkinsStoreScreenShowUIEntity.ClearStateAtCarSkinsTab(CloseStore, tier, allowCarTierSwitch: false)),
        };
    }

    /// <summary>
    /// Points are only a recommendation, so this warning also carries the action that starts play.
    /// It is the action stored when the warning is built, not one set later.
    /// </summary>
    private EliminationRaceWarningUIEntity UpgradeWarning(CarTierLevel tier, int points) =>
        new()
        {
            Header = Text("warn.elimin.upgrade_name", "Upgrade required"),
            Description = Text("warn.elimin.upgrade_descr", "Your car is below the recommended level for this campaign"),
            ActionButtonText = Text("warn.elimin.upgrade_action", "Upgrade"),
            ActionType = EliminationRaceWarningActionType.Upgrade,
            RequiredCarTierLevel = tier,
            RecommendedPerformancePoints = points,
            CloseAction = CloseWarning,
            ActionButtonAction = () => OpenStore(SkinsStoreScreenShowUIEntity.ClearState(SkinsStoreTabFlag.CarUpgrade, CloseStore)),
            PlayAnywayAction = _startPlay,
        };

    private void ShowWarning(EliminationRaceWarningUIEntity warning) =>
        ui.InstantShow<EliminationRaceWarning, EliminationRaceWarningUIEntity>(warning);

    private void CloseWarning() => ui.InstantHide<EliminationRaceWarning>();

    /// <summary>
    /// Cards and warning are hidden before the store appears. Nothing happens during a journey, so
    /// the store cannot open over it.
    /// </summary>
    private void OpenStore(SkinsStoreScreenShowUIEntity store)
    {
        if (travel.IsUnderWay)
            return;

        HideScreen();
        ui.InstantShow<SkinsStoreScreen, SkinsStoreScreenShowUIEntity>(store);
    }

    /// <summary>
    /// Returns to the cards with the start action still stored. Showing them does not repeat the
    /// car check; the next click does that with whatever car is selected by then.
    /// </summary>
    private void CloseStore()
    {
        ui.InstantHide<SkinsStoreScreen, SkinsStoreScreenHideUIEntity>(SkinsStoreScreenHideUIEntity.ClearStateEntity);
        ShowCards();
    }

    /// <summary>
    /// The second argument is the English text used when the table has no entry for the key.
    /// </summary>
    private string Text(string key, string otherwise) => localization.GetLocalizationOrDefault(TextLocalizer.GameTable, key, otherwise);
}
