/*
 * Sets a keyboard layout on a virtual X screen, lets X11Keyboard read it into an InputState, and
 * compares the letters that LetterOn then gives for some keys.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Slipline.Engine.Desktop.Window;
using Slipline.Engine.Input;

namespace Slipline.Desktop.Tests;

public partial class KeyboardTests
{
    /// <summary>
    /// The expected strings follow this order: in the French row, "ZQSDAECY" means Z on Key.W, Q on
    /// Key.A and A on Key.Q.
    /// </summary>
    private static readonly Key[] Keys = [Key.W, Key.A, Key.S, Key.D, Key.Q, Key.E, Key.C, Key.Y];

    /// <summary>Keyboards with another script keep the letters of a US one. No letter stands for two keys.</summary>
    [Theory]
    [InlineData("fr", "ZQSDAECY")]
    [InlineData("us dvorak", ",AOE'.JF")]
    [InlineData("tr -variant f", "GUIEFĞVD")]
    [InlineData("fr -variant bepo", "ÉAUIBPX?")]
    [InlineData("ua", "WASDQECY")]
    [InlineData("gr", "WASDQECY")]
    public void Keys_have_the_letters_of_the_players_keyboard(string layout, string letters)
    {
        Assert.SkipUnless(File.Exists("/usr/bin/Xvfb"), "There is no virtual screen, whose keyboard may be changed.");
        using var screen = new VirtualScreen();
        // An open connection keeps the screen from forgetting its keyboard.
        var display = XOpenDisplay(screen.Name);
        // The layout has to be in place before X11Keyboard reads it, so the test waits for
        // setxkbmap to end.
        using (var change = Process.Start("setxkbmap", $"-display {screen.Name} {layout}"))
            change.WaitForExit();

        var input = new InputState();
        new X11Keyboard(display).Read(input);
        Assert.Equal(letters, string.Concat(Keys.Select(input.LetterOn)));
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);
}
