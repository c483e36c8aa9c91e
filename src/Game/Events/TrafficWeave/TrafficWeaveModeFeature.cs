namespace Slipline.Game.Events.TrafficWeave;

/// <summary>The event of weaving through traffic: its clock, its end, its screen.</summary>
public sealed class TrafficWeaveModeFeature(ISystemFactory systems) : Feature(systems);
