using Slipline.Content.Screens;
using Slipline.Engine.Input;
using Slipline.Engine.Ui;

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

        host.Input.SetLetter(Key.A, 'Q');
        Assert.Equal("Q", Shown());
        host.Input.Set(PadButton.South, true);
        Assert.Equal("A", Shown());

        string Shown()
        {
            host.RunFrames(2);
            return cap.SceneObject.GetInChildren<Label>()!.Text;
        }
    }
}
