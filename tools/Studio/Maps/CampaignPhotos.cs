using Slipline.Content.Campaign;
using Slipline.Content.Cars;
using Slipline.Content.Maps;
using Slipline.Engine.Data;
using Slipline.Engine.Drawing;
using Slipline.Game.Modes.Campaign;

namespace Slipline.Studio;

/// <summary>Studio subjects: "race-01" and so on for the pictures on the race cards, and "arches/…" from near and far.</summary>
internal static class CampaignPhotos
{
    /// <summary>For each race, the metres along the road at which its picture is taken. A race that has none is shown at its start.</summary>
    private static readonly float[] Spots =
    [
        .. (float[])[640, 3700, 6150, 6950, 8000],
        .. (float[])[1010, 4830, 5640, 8050, 200],
        .. (float[])[1975, 4150, 4930, 5930, 7900],
        .. (float[])[2160, 3600, 6130, 9330, 4830],
    ];

    /// <summary>Taken in turn. Places are metres along the road from the leading car, to the right of the start lane, and up.</summary>
    private static readonly (Vector3 Eye, Vector3 Target)[] Framings =
    [
        (new(-13, -1.4f, 2.6f), new(30, 2, 3.4f)),
        (new(-21, 4.6f, 4.4f), new(30, 0, 2.6f)),
        (new(-11.5f, -0.9f, 1.2f), new(30, 3, 5)),
    ];

    public static IEnumerable<StudioSubject> Subjects
    {
        get
        {
            var chapters = DataFiles.Load<EliminationRaceModeConfigEntity>(CampaignContent.File).GetAbVariant(0).Chapters;
            var races = chapters.SelectMany(static chapter => chapter.Races.Select(race => (Chapter: chapter, Race: race)));
            return [.. races.Select(static (entry, index) => Card(index, entry.Chapter, entry.Race)), .. chapters.Select(Arches)];
        }
    }

    private static StudioSubject Card(int index, ChapterConfigEntity chapter, RaceConfigEntity race)
    {
        var map = MapList.All.First(shipped => shipped.Hash == chapter.RaceMapHash);
        var road = new RoadLayout(map.Plan);
        var spot = index < Spots.Length ? Spots[index] : race.SplineSpawnOffset;
        var lane = map.Plan.Road.StartOffset;
        var (eye, target) = Framings[index % Framings.Length];
        var cars = CarList.All.Where(car => car.Class == chapter.RequiredPlayerCarLevel).ToList();
        return new(
            $"race-{index + 1:00}",
            host =>
            {
                OpenMap.Load(host, map.Hash);

                // The card shows the prize car in their place.
                if (race.HasCarReward)
                    return;
                Park(CarList.Build(cars[index % cars.Count]), -5, lane + 0.4f);
                Park(CarList.Build(cars[(index + 1) % cars.Count]), 3, lane + 3.3f);

                void Park(SceneObject car, float along, float right)
                {
                    (car.Transform.Position, car.Transform.Rotation) = road.PlaceAt(spot + along, right);
                    host.Scenes.Active.Add(car);
                }
            },
            Look(road, spot + eye.X, lane + eye.Y, eye.Z, road.Point(spot + target.X, lane + target.Y, target.Z))
        );
    }

    private static StudioSubject Arches(ChapterConfigEntity chapter)
    {
        var map = MapList.All.First(shipped => shipped.Hash == chapter.RaceMapHash);
        var road = new RoadLayout(map.Plan);
        var arches = chapter
            .Races.SelectMany(static race =>
            {
                var distances = race.EliminationDistances.AccumulatedFrom(race.SplineSpawnOffset);
                return distances.Select(distance => (Distance: distance, IsFinish: distance == distances[^1]));
            })
            .ToList();
        var lane = map.Plan.Road.StartOffset;
        return new(
            "arches/" + map.Hash,
            host =>
            {
                OpenMap.Load(host, map.Hash);
                foreach (var (distance, isFinish) in arches)
                {
                    var span = RaceArches.HalfSpanOn(map.Plan);
                    var arch = isFinish ? ArchModel.Finish(span) : ArchModel.Gate(span);
                    (arch.Transform.Position, arch.Transform.Rotation) = road.PlaceAt(distance, 0);
                    host.Scenes.Active.Add(arch);
                }
            },
            [
                .. arches.Take(EliminationRaceModeConfigEntity.BotsCount).Select(arch => From(300, arch.Distance)),
                .. arches.Select(arch => From(40, arch.Distance)),
            ]
        );

        Viewpoint From(float before, float arch) => Look(road, arch - before, lane, 2.2f, road.Point(arch - before + 30, lane, 3));
    }

    private static Viewpoint Look(RoadLayout road, float distance, float offset, float height, Vector3 target)
    {
        var eye = road.Point(distance, offset, height);
        return new Viewpoint(eye, Angles.LookRotation(target - eye), 55, 0.3f, 9000);
    }
}
