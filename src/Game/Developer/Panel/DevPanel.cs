using Slipline.Game.Driving;
using Slipline.Game.Ui;

namespace Slipline.Game.Developer;

public interface IDevPanel;

/// <summary>What players get: nothing opens the panel.</summary>
public sealed class DummyDevPanel : IDevPanel;

/// <summary>Opens the developer panel on its key or gesture.</summary>
public sealed class DevPanel(IInput input, IFullScreenUIService ui) : IDevPanel, IFirstPassLoader
{
    public int LoadPriority => 50014;

    public Task LoadAsync()
    {
        input.onDevPanelClicked += OpenDevPanel;
        return Task.CompletedTask;
    }

    private void OpenDevPanel()
    {
        if (!ui.IsShown<DevPanelScreen>())
            ui.ShowAsync<DevPanelScreen>().Forget();
    }
}
