using Slipline.Engine.Entities;

namespace Slipline.Game.Ecs;

// The five memories of a race. A component class may belong to several, each with an index of its own.

/// <summary>Cars, traffic, and whatever else has a place on the road.</summary>
public sealed class GameAttribute(int index) : ContextAttribute("Game", index);

/// <summary>The race as a whole: its mode, how it may end, and how it did.</summary>
public sealed class GameLifecycleAttribute(int index) : ContextAttribute("GameLifecycle", index);

/// <summary>What is counted beside the race: countdown, rewards, close calls, drifts.</summary>
public sealed class MetaAttribute(int index) : ContextAttribute("Meta", index);

/// <summary>The player's controls.</summary>
public sealed class InputAttribute(int index) : ContextAttribute("Input", index);

/// <summary>Counts and schedules of the race's reports.</summary>
public sealed class AnalyticsAttribute(int index) : ContextAttribute("Analytics", index);
