using Slipline.Engine.Entities;

namespace Slipline.Game.Ecs;

/// <summary>An ordered group of race systems.</summary>
public class Feature : SystemGroup;
