/*
 * Shows a loading screen whose parameter decides, at each show, whether the object in
 * BlockInputHolder is active.
 */
namespace Slipline.Game.Ui;

public readonly record struct LoadingIndicatorScreenConfigEntity(bool IsBlockInput)
{
    public static readonly LoadingIndicatorScreenConfigEntity BlockInput = new(true);
    public static readonly LoadingIndicatorScreenConfigEntity NoInputBlock = new(false);
}

/// <summary>Shows that something is loading. Can also block the input meanwhile.</summary>
public sealed class LoadingIndicatorScreen
    : FullScreenUIBase,
        IFullScreenShowableWithParam<LoadingIndicatorScreenConfigEntity>,
        IFullScreenHideable
{
    public required SceneObject BlockInputHolder { get; init; }

    /// <summary>
    /// Sets the state both ways, so a show with NoInputBlock undoes an earlier one with BlockInput.
    /// </summary>
    public void OnShown(LoadingIndicatorScreenConfigEntity param) => BlockInputHolder.SetActive(param.IsBlockInput);

    public void OnHidden() { }
}
