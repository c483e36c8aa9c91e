namespace Slipline.Game.Modes.TestDrive;

/// <summary>The test drive needs no tuning of its own yet.</summary>
public sealed record TestDriveModeConfigEntity;
