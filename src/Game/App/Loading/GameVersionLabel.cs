using System.Reflection;
using Slipline.Engine.Ui;

namespace Slipline.Game.App;

/// <summary>Writes the version of the game to the label on its object.</summary>
public sealed class GameVersionLabel : UiComponent
{
    public static string Version { get; } =
        typeof(GameVersionLabel).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+')[0]
        ?? "";

    protected override void OnWake() => SceneObject.Require<Label>().Text = Version;
}
