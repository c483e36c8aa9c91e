using Slipline.Engine.Injection;

namespace Slipline.Game.App;

public static partial class FeaturesInstaller
{
    private static void BindDialogScreen(Bindings bind) { }

    private static void BindTutorials(Bindings bind) { }
}
