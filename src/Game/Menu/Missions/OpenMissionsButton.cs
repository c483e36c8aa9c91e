using Slipline.Engine.Ui;
using Slipline.Game.Economy;

namespace Slipline.Game.Menu;

/// <summary>The menu's button for the missions, with the number of rewards to claim. It hides while missions are off.</summary>
public sealed class OpenMissionsButton : UiComponent
{
    private IReadOnlyList<IMissionsService> _services = [];

    public required Button Button { get; init; }
    public required RewardCountBadge Badge { get; init; }

    public void SetDependencies(IReadOnlyList<IMissionsService> services) => _services = services;

    public void UpdateView()
    {
        SceneObject.SetActive(_services.Count > 0);
        Badge.Show(_services);
    }
}
