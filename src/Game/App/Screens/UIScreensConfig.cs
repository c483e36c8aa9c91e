using Slipline.Game.Ui;

namespace Slipline.Game.App;

/// <summary>The keys of the screen lists that the game starts with, in the order in which they are built.</summary>
public sealed record UIScreensAssetPathsConfig(params string[] ConfigPaths);

/// <summary>One canvas and its screens. A canvas of a higher order lies on top.</summary>
public sealed record UIScreensConfig(short CanvasSortingOrder, params ScreensGroupConfigEntity[] ScreenGroups);

public sealed record ScreensGroupConfigEntity(string GroupName, params FullScreenConfigEntity[] FullScreenConfigs);

/// <param name="Prewarm">Built while the game loads, so that its first show does not stall.</param>
public sealed record FullScreenConfigEntity(ScreenTemplate ScreenTemplate, bool Prewarm = false);
