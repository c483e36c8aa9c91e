/*
 * Checks the characters on key caps and on the labels of the registered screens, in one test by
 * switching input devices and in the other by building the screens' templates.
 */
using Slipline.Content.Screens;
using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.App;

namespace Slipline.Content.Tests.Screens;

public class KeyCapTests
{
    [Fact]
    public void A_key_has_the_letter_of_the_players_keyboard_and_a_pads_button_its_own()
    {
        var host = TestGame.Create();
        var canvas = Canvas.Create("Keys");
        var cap = Parts.KeyCap("A", "A");
        cap.Transform.SetParent(canvas.Transform);
        host.Scenes.Active.Add(canvas.SceneObject);

        // As on a French keyboard, the key in the place of A types Q.
        host.Input.SetLetter(Key.A, 'Q');
        Assert.Equal("Q", Shown());
        host.Input.Set(PadButton.South, true);
        Assert.Equal("A", Shown());

        string Shown()
        {
            // The cap changes its label while frames run, not within the input call.
            host.RunFrames(2);
            return cap.SceneObject.GetInChildren<Label>()!.Text;
        }
    }

    /// <summary>Hidden parts count, too: the caps of keys and of the pad's buttons take turns.</summary>
    [Fact]
    public void No_screen_has_a_character_that_its_font_lacks()
    {
        var assets = TestGame.Create().Assets;
        GameScreens.Register(assets);
        // The configurations can be loaded only after Register. Each fault names its screen and
        // text, so a failure shows where to look.
        var faults =
            from path in assets.Load<UIScreensAssetPathsConfig>(GameUILoadSystem.ConfigPath).Asset!.ConfigPaths
            from canvas in assets.Load<UIScreensConfig>(path).Asset!.ScreenGroups
            from screen in canvas.FullScreenConfigs
            from label in screen.ScreenTemplate.Build().GetAllInChildren<Label>(includeInactive: true)
            where label.Text.Any(letter => !label.Font.Has(letter))
            select $"{screen.ScreenTemplate.Name}: {label.Text}";
        Assert.Empty(faults);
    }
}
