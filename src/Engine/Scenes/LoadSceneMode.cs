namespace Slipline.Engine.Scenes;

public enum LoadSceneMode
{
    /// <summary>Replaces all scenes except the persistent one.</summary>
    Single,

    /// <summary>Adds the scene to the loaded ones.</summary>
    Additive,
}
