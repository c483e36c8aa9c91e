namespace Slipline.Game.Presentation;

/// <summary>Where the race camera is, for all that is measured from it.</summary>
public sealed class GameCameraFeature(ISystemFactory systems) : Feature(systems);
