namespace Slipline.Game.World;

public enum MapsTypes
{
    ShowOnlyHighways = 0,
    All = 1,
}

public enum TrafficSettings
{
    None = 0,
    Has = 1,
}

/// <param name="NextButtonAction">A map was picked, and is the current one.</param>
public readonly record struct RaceMapsScreenShowUIEntity(
    Action NextButtonAction,
    Action CloseScreenButtonAction,
    MapsTypes MapsTypes,
    TrafficSettings TrafficSettings
);

/// <summary>Lets the player pick a map.</summary>
public interface IRaceMapSelectorUIService
{
    void InstantShow(RaceMapsScreenShowUIEntity showEntity);

    /// <summary>As it was shown last.</summary>
    void InstantShowRestoreState();
    void InstantHide();
    Task SlideShowAsync(RaceMapsScreenShowUIEntity showEntity);
    Task SlideHideAsync();
}
