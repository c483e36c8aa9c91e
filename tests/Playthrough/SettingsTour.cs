using Slipline.Game.Menu;
using Slipline.Game.Ui;
using static Slipline.Playthrough.Player;

namespace Slipline.Playthrough;

/// <summary>Opens every tab of the settings from the garage.</summary>
internal static class SettingsTour
{
    /// <returns>The values on the tabs.</returns>
    public static string Go(Player player, bool change)
    {
        player.See<MenuScreen>(static s => s.PlayButton);
        player.Tap("Escape");
        var settings = player.See<SettingsScreen>(static s => s.TabButtons.SceneObject.GetInChildren<Control>()!);
        var shown = "";
        foreach (var (tab, button) in settings.Tabs.Zip(settings.TabButtons.SceneObject.GetAllInChildren<ISegmentButton>()))
        {
            player.Click(button);
            Expect(tab.IsLive, $"{tab.GetType().Name} does not open.");
            var before = ValuesOn(tab);
            // The list of keys cannot be changed.
            if (change && before != "")
            {
                ChangeSomething(player, tab);
                Expect(ValuesOn(tab) != before, $"The mouse changes nothing on {tab.GetType().Name}.");
                player.Remember($"settings-{tab.GetType().Name}");
            }
            shown += $"{tab.GetType().Name}: {ValuesOn(tab)}\n";
        }
        player.Tap("Escape");
        return shown;
    }

    private static void ChangeSomething(Player player, SettingsTab tab)
    {
        if (tab.SceneObject.GetAllInChildren<Slider>().FirstOrDefault(static s => s.IsUsable) is { } slider)
        {
            var bounds = player.Host.Ui.BoundsOf(slider.RectTransform);
            player.Drag(bounds.Center, bounds.Center - new Vector2(bounds.Size.X / 3, 0));
            return;
        }
        var row = tab.SceneObject.GetAllInChildren<SegmentButtonsBlock>().First(static b => b.IsLive);
        player.Click(row.Buttons[row.SelectionIndex == 0 ? 1 : 0]);
    }

    private static string ValuesOn(SettingsTab tab) =>
        string.Join(
            ' ',
            tab.SceneObject.GetAllInChildren<UiComponent>()
                .Where(static c => c.IsLive)
                .Select(static c =>
                    c switch
                    {
                        ISegmentButtonsBlock row => row.SelectionIndex.ToString(),
                        ICheckboxButton box => box.IsChecked.ToString(),
                        Slider slider => slider.Value.ToString("F2"),
                        _ => null,
                    }
                )
                .OfType<string>()
        );
}
