/*
 * Tests how DataFiles turns JSON files into typed records and reports mistakes with file and line.
 * Read writes a text to team.json in a temporary folder, registers two assets and loads the file
 * as a Team, while problems gather in the caller's list. Team and Driver hold a member of each
 * kind under test: required and optional ones, limited numbers, vectors, colours, curves, asset
 * keys and templates.
 */
using Slipline.Engine.Data;

namespace Slipline.Engine.Tests.Data;

public sealed class DataFileTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    private enum Mood
    {
        Calm,
        Wild,
    }

    /// <summary>
    /// The mood has a default and may be left out of the data; name and skill may not.
    /// </summary>
    private sealed record Driver(string Name, [Between(0, 1)] float Skill, Mood Mood = Mood.Calm);

    private sealed record Team : ICheckedData
    {
        public required string Name { get; init; }
        public required List<Driver> Drivers { get; init; }

        /// <summary>
        /// The limit applies to each element of the array: [1, 0] is reported because of its 0.
        /// </summary>
        [AtLeast(1)]
        public int[] Starts { get; init; } = [1];
        public Vector3 Home { get; init; }
        public Color Paint { get; init; } = Color.White;
        public Curve? Growth { get; init; }

        [AssetKey]
        public string Car { get; init; } = "";
        public Template? Stand { get; init; }
        public Dictionary<string, float> Budget { get; init; } = [];

        /// <summary>
        /// A rule that no single member can express; what it yields joins the other problems.
        /// </summary>
        public IEnumerable<string> FindMistakes()
        {
            if (Drivers.Count == 0)
                yield return "a team needs a driver";
        }
    }

    private Team? Read(string json, List<DataProblem> problems)
    {
        var file = Path.Combine(_folder.Path, "team.json");
        File.WriteAllText(file, json);
        var host = TestGame.Create();
        // One asset is a plain text and the other a Template, so that a key can be tested that
        // exists but leads to the wrong kind of object.
        host.Assets.Register("coupé", static () => "a car");
        host.Assets.Register("stand", static () => new Template("stand", static () => new SceneObject("stand")));
        return DataFiles.Read<Team>(file, problems, host.Assets);
    }

    [Fact]
    public void Data_become_objects()
    {
        File.WriteAllText(Path.Combine(_folder.Path, "ada.json"), """{ "name": "Ada", "skill": 1 }""");
        var problems = new List<DataProblem>();
        // The three drivers come in the three accepted forms: an object, a list in the order of
        // the constructor, and the path of another file. The comment and the comma after the last
        // member are allowed as well. Backslashes in the path become slashes, since in JSON they
        // begin an escape.
        var team = Read(
            $$"""
            {
              "name": "North", // the fast ones
              "drivers": [{ "name": "Bo", "skill": 0.5, "mood": "wild" }, ["Cy", 0.25], "{{Path.Combine(_folder.Path, "ada.json").Replace(
                "\\",
                "/"
            )}}"],
              "starts": [3, 4], "home": [1, 2.5, 3], "paint": "#FF000080", "growth": [[0, 0], [1, 2]], "car": "coupé", "stand": "stand", "budget": { "tyres": 5 },
            }
            """,
            problems
        )!;
        Assert.Empty(problems);
        Assert.Equal([new Driver("Bo", 0.5f, Mood.Wild), new Driver("Cy", 0.25f), new Driver("Ada", 1)], team.Drivers);
        Assert.Equal([3, 4], team.Starts);
        Assert.Equal((new Vector3(1, 2.5f, 3), 2f, 5f), (team.Home, team.Growth!.Evaluate(1), team.Budget["tyres"]));
        // The last two of the eight colour digits are the alpha: 80 in hexadecimal is 128, of 255.
        Assert.Equal((128 / 255f, "stand"), (team.Paint.A, team.Stand!.Name));
    }

    [Fact]
    public void All_mistakes_are_told_at_once_with_their_place()
    {
        var problems = new List<DataProblem>();
        // With mistakes in the data there is no object, yet reading goes on past each of them, so
        // that one run lists them all.
        Assert.Null(
            Read(
                """
                {
                  "drivers": [
                    { "name": "Bo", "skill": 1.5 },
                    { "name": 7, "skill": 0, "mood": "sad" },
                    { "skill": "much" }
                  ],
                  "starts": [1, 0],
                  "home": [1, 2],
                  "growth": [[1, 0], [0, 0]],
                  "car": "boat", "stand": "coupé",
                  "colour": "red"
                }
                """,
                problems
            )
        );
        // A missing member is reported at the line where its object begins, since it has none of
        // its own: 1 for the team, 5 for the third driver. Sorting by line is stable, so problems
        // on the same line keep the order in which they were found.
        Assert.Equal(
            """
            team.json(1): "Name" is missing
            team.json(3): drivers[0].skill: a number from 0 to 1 was expected, not 1.5
            team.json(4): drivers[1].name: a text was expected, not 7
            team.json(4): drivers[1].mood: one of Calm, Wild was expected, not "sad"
            team.json(5): drivers[2].skill: a number was expected, not "much"
            team.json(5): drivers[2]: "Name" is missing
            team.json(7): starts: a number of at least 1 was expected, not 0
            team.json(8): home: a Vector3 was expected, not [1, 2]
            team.json(9): growth: The keys of a curve stand in the order of their times, not [[1, 0], [0, 0]]
            team.json(10): car: there is no asset "boat"
            team.json(10): stand: a Template, its file or its asset key was expected, not "coupé"
            team.json(11): "colour" is unknown here; known are Name, Drivers, Starts, Home, Paint, Growth, Car, Stand, Budget
            """.Split('\n'),
            problems.OrderBy(static p => p.Line).Select(p => p.ToString().Replace(_folder.Path + Path.DirectorySeparatorChar, ""))
        );

        problems.Clear();
        // Each member is valid here, so the only problem is the one from FindMistakes.
        Read("""{ "name": "South", "drivers": [] }""", problems);
        Assert.EndsWith("a team needs a driver", Assert.Single(problems).ToString());
        problems.Clear();
        Read("{ \"name\": \"South\",\n \"drivers\": [", problems);
        Assert.Equal(2, Assert.Single(problems).Line);
    }
}
