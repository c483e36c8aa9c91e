using Slipline.Content.Screens;
using Slipline.Engine.Input;
using Slipline.Engine.Saving;
using Slipline.Engine.Ui;
using Slipline.Game.App.Loading;
using Slipline.Game.Ecs;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Ui;

namespace Slipline.Content.Tests.App;

/// <summary>The whole game as the program starts it, without a window.</summary>
[Collection("The whole game")]
public sealed class MenuTests : IDisposable
{
    private const int German = 4;

    private readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void The_game_starts_in_the_garage_and_remembers_every_choice()
    {
        using (var data = new SaveFolder(_folder.Path))
        {
            var host = Start(data);
            Assert.NotNull(host.Scenes.FindInScenes<Turntable>()!.SceneObject.GetInChildren<CarModel>());
            Assert.Equal("Race", PlayCaption(host));

            Press(host, Key.Escape);
            var settings = host.Scenes.FindInScenes<SettingsScreen>()!;
            Choose(host, settings.TabButtons, 2);
            Choose(host, ((LanguageSettingsTab)settings.Tabs[2]).Languages, German);
            Choose(host, settings.TabButtons, 0);
            Choose(host, ((GraphicsSettingsTab)settings.Tabs[0]).Quality, (int)GameGraphicsQuality.Low);
            Press(host, Key.Escape);
            Assert.False(settings.SceneObject.ActiveInHierarchy);
            Assert.Equal("Rennen", PlayCaption(host));
            data.SaveChanges();
        }

        using var later = new SaveFolder(_folder.Path);
        var again = Start(later);
        Assert.Equal("Rennen", PlayCaption(again));
        Assert.Equal(Engine.Drawing.Quality.Low, again.Drawing.Quality);
    }

    private static GameHost Start(SaveFolder data)
    {
        Contexts.sharedInstance = new Contexts();
        var host = TestGame.Create();
        GameStart.Begin(host, data);
        host.Run(host.Tasks.Until(() => LoadingSplashView.Instance == null && host.Clock.FrameCount > 10));
        Assert.True(host.Scenes.FindInScenes<MenuScreen>()!.SceneObject.ActiveInHierarchy);
        return host;
    }

    private static string PlayCaption(GameHost host) => host.Scenes.FindInScenes<MenuScreen>()!.PlayButton.SceneObject.GetInChildren<Label>()!.Text;

    private static void Press(GameHost host, Key key)
    {
        host.Input.Set(key, true);
        host.RunFrames(2);
        host.Input.Set(key, false);
        host.RunFrames(20);
    }

    private static void Choose(GameHost host, ISegmentButtonsBlock block, int index)
    {
        ((TabButton)((SegmentButtonsBlock)block).Buttons[index]).Button.Submit();
        host.RunFrames(5);
    }
}
