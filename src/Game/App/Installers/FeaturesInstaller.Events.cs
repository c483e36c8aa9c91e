using Slipline.Engine.Injection;

namespace Slipline.Game.App;

public static partial class FeaturesInstaller
{
    private static void BindGameEvents(Bindings bind) { }
}
