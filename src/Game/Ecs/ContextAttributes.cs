using Slipline.Engine.Entities;

namespace Slipline.Game.Ecs;

// The five entity contexts of a race. A component class may belong to several, with an index in each.

/// <summary>Cars, traffic and everything else on the road.</summary>
public sealed class GameAttribute(int index) : ContextAttribute("Game", index);

/// <summary>The race as a whole: its mode, its end conditions and its result.</summary>
public sealed class GameLifecycleAttribute(int index) : ContextAttribute("GameLifecycle", index);

/// <summary>Countdown, rewards, close calls and drifts.</summary>
public sealed class MetaAttribute(int index) : ContextAttribute("Meta", index);

/// <summary>The player's controls.</summary>
public sealed class InputAttribute(int index) : ContextAttribute("Input", index);

/// <summary>Counters and schedules of the race's analytics.</summary>
public sealed class AnalyticsAttribute(int index) : ContextAttribute("Analytics", index);
