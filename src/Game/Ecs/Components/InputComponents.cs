using Slipline.Engine.Entities;

namespace Slipline.Game.Ecs.Components;

// The player's controls of this frame, apart from any car. The four controls themselves are in SharedComponents.cs.

[Input(6)] public sealed class MobileInput : Flag; // is fed from the driving controls
[Input(5)] public sealed class HasSteerInput : Flag;
[Input(7)] public sealed class NoSteerInputDuration : Data<float>; // s
[Input(2)] public sealed class GearShiftDownClicked : Flag; // since the last frame
[Input(3)] public sealed class GearShiftUpClicked : Flag; // since the last frame
