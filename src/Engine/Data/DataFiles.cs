using Slipline.Engine.Assets;

namespace Slipline.Engine.Data;

/// <summary>Reads the game's tuning data from JSON files in the folder "Data" beside the program, which designers can edit.</summary>
public static class DataFiles
{
    internal static string DefaultFolder { get; } = Path.Combine(AppContext.BaseDirectory, "Data");

    /// <summary>Registers a file as an asset. <paramref name="complete"/> adds the values that do not come from the file.</summary>
    public static void RegisterData<T>(this AssetRegistry assets, string key, string file, Func<T, T>? complete = null)
        where T : class
    {
        assets.Register(key, () => complete is null ? Load<T>(file, assets) : complete(Load<T>(file, assets)));
        assets.DataFiles.Add((file, Check));

        void Check(List<DataProblem> problems)
        {
            var before = problems.Count;
            var data = Read<T>(file, problems, assets);
            if (problems.Count == before)
                complete?.Invoke(data!);
        }
    }

    /// <summary>Every mistake in every registered file.</summary>
    public static List<DataProblem> FindMistakes(AssetRegistry assets)
    {
        var problems = new List<DataProblem>();
        foreach (var (file, check) in assets.DataFiles)
        {
            try
            {
                check(problems);
            }
            catch (UserFacingException e)
            {
                problems.Add(new DataProblem(file, 1, "", e.Message));
            }
        }
        return problems;
    }

    /// <exception cref="UserFacingException">The file is missing or has mistakes: it names them all.</exception>
    public static T Load<T>(string file, AssetRegistry? assets = null)
        where T : class
    {
        var problems = new List<DataProblem>();
        var data = Read<T>(file, problems, assets);
        return problems.Count == 0
            ? data!
            : throw new UserFacingException(
                $"The game's data have mistakes, install it again or mend them:\n{string.Join('\n', problems)}"
            );
    }

    /// <summary>Goes on after a mistake, and adds all mistakes to the list.</summary>
    public static T? Read<T>(string file, List<DataProblem> problems, AssetRegistry? assets = null)
        where T : class => (T?)DataReader.ReadFile(file, typeof(T), "", problems, assets);
}
