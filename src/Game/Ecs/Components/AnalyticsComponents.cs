using Slipline.Engine.Entities;

namespace Slipline.Game.Ecs.Components;

// Counts of the player's hits.
[Analytics(12)] public sealed class HitBackgroundCarAnalytics : Flag; // counts hits with traffic
[Analytics(13)] public sealed class HitPvpBotAnalytics : Flag; // counts hits with the opponent
[Analytics(0)] public sealed class CollisionsCount : Data<int>;
[Analytics(2)] public sealed class LastGameEntityId : Data<int>; // the traffic car that was counted last, -1 at the start

// Reports sent in the course of a race.
[Analytics(5)] public sealed class AnalyticsMode : Data<string>; // name of the race in the reports
[Analytics(11)] public sealed class ReportAnalyticsByTime : Flag;
[Analytics(8)] public sealed class AnalyticsReportIntervalSeconds : Data<float>;
[Analytics(9)] public sealed class AnalyticsTimeReportIndex : Data<int>; // reports sent so far
[Analytics(10)] public sealed class ReportAnalyticsBySplineDistance : Flag;
[Analytics(7)] public sealed class AnalyticsReportIntervalMeters : Data<float>;
[Analytics(4)] public sealed class AnalyticsDistanceReportIndex : Data<int>; // reports sent so far
[Analytics(6)] public sealed class AnalyticsNextReportSplineDistance : Data<float>; // m along the road
