using Slipline.Content.Maps;
using Slipline.Content.Screens;
using Slipline.Engine.Drawing;
using Slipline.Game.Developer;
using Slipline.Game.Foundation;
using Slipline.Game.World;

namespace Slipline.Studio;

/// <summary>Studio subjects for writing a map's plan. They draw the plan as gizmos, so nothing has to be baked first.</summary>
internal static class RoadDiagrams
{
    private const float FieldOfView = 30;
    private const int MarksPerRoad = 20;

    public static IEnumerable<StudioSubject> Subjects =>
        MapList
            .All.Select(static map => map.Plan)
            .DistinctBy(static plan => plan.Key)
            .SelectMany(static plan => (StudioSubject[])[Overview(plan), Lanes(plan)]);

    /// <summary>The whole road from above, with its knots numbered and distance marks beside it.</summary>
    private static StudioSubject Overview(MapPlan plan)
    {
        Vector3[] knots = [.. plan.Road.Knots.Select(static knot => new Vector3(knot.X, 0, knot.Z))];
        var min = knots.Aggregate(Vector3.Min);
        var max = knots.Aggregate(Vector3.Max);
        var size = max - min;
        // The longer side lies across the picture.
        var isTall = size.Z > size.X;
        var span = 1.3f * MathF.Max(MathF.Min(size.X, size.Z), MathF.Max(size.X, size.Z) * 9 / 16);
        var height = span / 2 / MathF.Tan(FieldOfView * Angles.ToRadians / 2);
        var view = new Viewpoint((min + max) / 2 + Vector3.UnitY * height, Angles.FromEuler(90, isTall ? -90 : 0, 0), FieldOfView);
        return new(
            $"plan/{plan.Key}",
            host =>
            {
                var road = AddRoad(host, plan, view);
                road.SceneObject.Add(new Outline { Road = road.Curve!, DotRadius = span / 200 });
                var step = MathF.Ceiling(road.SplineLength / MarksPerRoad / 100) * 100;
                for (var distance = 0f; distance < road.SplineLength - step / 2; distance += step)
                    AddMark(host, road, distance, offset: -span / 22).Add(new DistanceMark { Road = road });
                WaitForMarks(host, road);
            },
            view
        );
    }

    /// <summary>The lane table at the start of the road.</summary>
    private static StudioSubject Lanes(MapPlan plan)
    {
        var (start, forward) = new RoadLayout(plan).Curve.At(0);
        var view = new Viewpoint(start - forward * 20 + Vector3.UnitY * 26, Angles.LookRotation(forward) * Angles.FromEuler(28, 0, 0), 50);
        return new(
            $"lanes/{plan.Key}",
            host =>
            {
                var road = AddRoad(host, plan, view);
                var container = road.SceneObject.Add<SplineContainer>();
                road.SceneObject.Add(new ProjectedToSplineContainer { Source = road, Target = container }).ConvertNow();
                road.SceneObject.Add(
                    new RoadLinesInfoVisualizer
                    {
                        Spline = container,
                        Config = RoadLanes.Of(plan.Road),
                        MetersResolution = 30,
                    }
                );
                AddMark(host, road, 25, offset: 16).Add(new SplineClosestPointVisualizer { Spline = road, ForwardArrowLength = 8 });
                WaitForMarks(host, road);
            },
            view
        );
    }

    private static RaceMapProjectedSpline AddRoad(GameHost host, MapPlan plan, Viewpoint view)
    {
        var dark = Color.Hex(0x171923);
        host.Drawing.Atmosphere = new Atmosphere
        {
            SkyZenith = dark,
            SkyHorizon = dark,
            GroundLight = dark,
            SunColor = Color.Black,
            IsStudio = true,
        };
        host.Drawing.Viewpoint = view;
        host.Drawing.Debug.ShowsGizmos = true;
        host.Scenes.Active.Add(GizmoTexts.Template.Build());
        return host.Scenes.Active.Add(new SceneObject("Road")).Add(new RaceMapProjectedSpline { Curve = new RoadLayout(plan).Curve });
    }

    private static SceneObject AddMark(GameHost host, RaceMapProjectedSpline road, float distance, float offset)
    {
        var mark = host.Scenes.Active.Add(new SceneObject($"{(int)distance} m"));
        mark.Add(
            new RaceMapSplineSnapper
            {
                Spline = road,
                DistanceAlongSpline = distance,
                PositionOffset = new(offset, 0, 0),
            }
        );
        return mark;
    }

    /// <summary>The snappers place the marks only once the spline is initialized.</summary>
    private static void WaitForMarks(GameHost host, RaceMapProjectedSpline road)
    {
        while (!road.IsInitialized)
            host.Frame(0);
    }

    private sealed class Outline : Component, IDrawGizmos
    {
        private const int Steps = 600;

        public required RoadCurve Road { get; init; }
        public required float DotRadius { get; init; }

        public void DrawGizmos()
        {
            GizmosDrawer.Color = Color.White;
            GizmosDrawer.DrawCurvedLine([.. Enumerable.Range(0, Steps + 1).Select(i => Road.At(Road.Length * i / Steps).Position)]);
            GizmosDrawer.Color = Theme.Gem;
            GizmosDrawer.DrawPoints(Road.Knots, DotRadius);
            for (var i = 0; i < Road.Knots.Count; i++)
                GizmosDrawer.DrawText(Road.Knots[i], $"{i}", size: 20);
        }
    }

    private sealed class DistanceMark : Component, IDrawGizmos
    {
        public required IRaceMapSpline Road { get; init; }

        public void DrawGizmos()
        {
            GizmosDrawer.Color = Theme.Accent;
            GizmosDrawer.DrawLine(
                Transform.Position,
                Road.CalculatePointAtDistance(Get<RaceMapSplineSnapper>()!.DistanceAlongSpline, default).Position
            );
            GizmosDrawer.DrawText(Transform.Position, SceneObject.Name);
        }
    }
}
