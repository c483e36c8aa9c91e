using Slipline.Engine.Entities;
using Slipline.Game.Scoring;

namespace Slipline.Game.Ecs.Components;

// Components that several contexts carry. How a component is declared is told in GameComponents.cs.

[Game(0), GameLifecycle(0), Meta(0)] public sealed class Active : Flag; // takes part in the race now
[Game(2), Meta(6)] public sealed class Completed : Flag; // a request or phase that has been carried out
[Game(26), GameLifecycle(14), Meta(27), Input(0), Analytics(3)] public sealed class Destructed : Flag; // ends with this frame's clean-up
[Game(5), GameLifecycle(7), Meta(12)] public sealed class EntityCreatedCallback : Flag; // new in this frame

[Game(163), Input(8)] public sealed class SteerInput : Data<float>; // -1 to 1, positive to the right
[Game(168), Input(9)] public sealed class ThrottleInput : Data<float>; // 0 to 1
[Game(73), Input(1)] public sealed class BrakeInput : Data<float>; // 0 to 1
[Game(93), Input(4)] public sealed class HandbrakeInput : Data<float>; // 0 to 1

[Game(3), Meta(8), Analytics(1)] public sealed class CooldownAfterHit : Data<float>; // s until the next hit counts
[GameLifecycle(12), Meta(24)] public sealed class TimeLeft : Data<float>; // s
[GameLifecycle(4), Meta(11)] public sealed class CurrentPointsF : Data<float>; // points still being earned
[GameLifecycle(13), Meta(26)] public sealed class TotalPoints : Data<int>;
[Game(12), GameLifecycle(9)] public sealed class Place : Data<int>;
[Game(11), GameLifecycle(8)] public sealed class NextPlace : Data<int>;
[Game(187), Meta(66)] public sealed class DriftSideComponent : Data<DriftSide>;
[Game(1), GameLifecycle(1)] public sealed class AnimationCurveComponent : Data<Curve>;
