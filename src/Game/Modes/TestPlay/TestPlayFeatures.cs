namespace Slipline.Game.Modes.TestPlay;

/// <summary>Test play runs the common systems only.</summary>
public sealed class TestPlayUpdate_Feature(ISystemFactory systems) : RaceUpdateFeature(systems);

public sealed class TestPlayFixedUpdate_Feature(ISystemFactory systems) : RaceFixedUpdateFeature(systems);
