namespace Slipline.Engine.Scenes;

public enum LoadSceneMode
{
    /// <summary>In the place of all other scenes but the persistent one.</summary>
    Single,

    /// <summary>Beside the scenes that are loaded.</summary>
    Additive,
}
