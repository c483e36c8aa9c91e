namespace Slipline.Game.Events.TrafficWeave;

/// <summary>The event of weaving through traffic: its points and lives.</summary>
public sealed class TrafficWeaveModeFeature_FixedUpdate(ISystemFactory systems) : Feature(systems);
