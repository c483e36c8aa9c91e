using Slipline.Engine.Ui;
using Slipline.Game.Economy;

namespace Slipline.Game.Menu;

/// <summary>The number of missions whose reward can be claimed. It hides while there are none.</summary>
public sealed class RewardCountBadge : UiComponent
{
    public required Label CountLabel { get; init; }

    public void Show(params IEnumerable<IMissionsService> services)
    {
        var count = services.Sum(static service =>
            service.GetMissionsHashes().Count(hash => service.GetMissionStatus(hash) == MissionStatus.ReadyToClaim)
        );
        SceneObject.SetActive(count > 0);
        CountLabel.Text = $"{count}";
    }
}
