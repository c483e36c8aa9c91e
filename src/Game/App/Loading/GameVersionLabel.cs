using System.Reflection;
using Slipline.Engine.Ui;

namespace Slipline.Game.App;

/// <summary>Lets the label beside it say which version of the game this is.</summary>
public sealed class GameVersionLabel : UiComponent
{
    public static string Version { get; } =
        typeof(GameVersionLabel).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+')[0]
        ?? "";

    protected override void OnWake() => SceneObject.Require<Label>().Text = Version;
}
