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

/// <param name="NextButtonAction">Called when the player has picked a map, which is then the current one.</param>
public readonly record struct RaceMapsScreenShowUIEntity(
    Action NextButtonAction,
    Action CloseScreenButtonAction,
    MapsTypes MapsTypes,
    TrafficSettings TrafficSettings
);

/// <summary>Shows the map selection.</summary>
public interface IRaceMapSelectorUIService
{
    void InstantShow(RaceMapsScreenShowUIEntity showEntity);

    /// <summary>Shows the screen in the state in which it was left.</summary>
    void InstantShowRestoreState();
    void InstantHide();
    Task SlideShowAsync(RaceMapsScreenShowUIEntity showEntity);
    Task SlideHideAsync();
}
