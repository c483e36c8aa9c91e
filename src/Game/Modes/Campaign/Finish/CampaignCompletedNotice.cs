using Slipline.Engine.Ui;

namespace Slipline.Game.Modes.Campaign;

/// <summary>
/// Tells the player that the campaign is complete. It is on the prize screen, which replaces the last race's finish
/// screen.
/// </summary>
public sealed class CampaignCompletedNotice : UiComponent
{
    private IEliminationRaceProgressionService _progression = null!;
    private IEliminationRaceConfigProvider _configs = null!;

    public required SceneObject Holder { get; init; }

    public void SetDependencies(IEliminationRaceProgressionService progression, IEliminationRaceConfigProvider configs)
    {
        _progression = progression;
        _configs = configs;
    }

    protected override void OnEnabled() => Holder.SetActive(!_configs.HasRace(_progression.GetNextRaceNumber()));
}
