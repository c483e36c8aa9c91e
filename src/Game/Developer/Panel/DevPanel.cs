using Slipline.Game.Driving;
using Slipline.Game.Ui;

namespace Slipline.Game.Developer;

public interface IDevPanel;

/// <summary>Stands in while the developer panel is switched off.</summary>
public sealed class DummyDevPanel : IDevPanel;

/// <summary>Opens the developer panel by its key or touch gesture.</summary>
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
