/*
 * Plays the whole game with simulated drivers in a temporary folder and turns what they earn into
 * tables. Run unlocks the cars, lets Earnings measure each chosen one, and only then prints: first
 * the earnings, then the prices, the minutes to the next class and the complaints. Both tables go
 * through WriteHead and WriteRow. The complaints decide the exit code: 0 without any, otherwise 1.
 */
using Slipline.Content.Cars;
using Slipline.Game.Economy;
using Slipline.Game.Garage;

namespace Slipline.Bench;

/// <summary>
/// Drives free rides of five minutes in the whole game, with good and with lazy drivers, and compares their pay with the prices:
/// balance [CAR ...]. Writes the tables of docs/balance.md. Without names it takes the cheapest car of each class, about two minutes each.
/// </summary>
internal static class Balance
{
    private const float RideSeconds = 300;
    private const int Rides = 12;

    public static int Run(string[] arguments)
    {
        // Declared before the game, so that it is disposed after it: the folder must outlast the
        // game that uses it.
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        var cars = game.Get<IPlayerCarSkinController>();
        cars.ForceUnlockAllSkins();
        // DistinctBy keeps the first car it meets in a class, so the order by price is what makes
        // that the cheapest one. Names match without regard to case, and a name that fits no car
        // selects nothing.
        var chosen =
            arguments.Length > 0
                ? CarList.All.Where(car => arguments.Contains(car.Name, StringComparer.OrdinalIgnoreCase))
                : CarList.All.OrderBy(static car => car.Price).DistinctBy(static car => car.Class);

        var earnings = new List<Earnings>();
        foreach (var car in chosen)
        {
            cars.TrySaveSelectedSkinByHash(car.Hash);
            earnings.Add(Earnings.Measure(game, car, WayToDrive.All, RideSeconds, Rides));
        }

        WriteEarnings(earnings);
        WritePrices();
        Console.WriteLine();
        foreach (var car in earnings.Where(static car => car.NextClass != null))
            Console.WriteLine($"- From the {car.Car.Name} to the {car.NextClass!.Name}: {car.MinutesToNextClass:0} minutes on the road.");
        string[] complaints = [.. earnings.SelectMany(static car => car.Complaints().Concat(car.ComplaintsAboutThePace()))];
        foreach (var complaint in complaints)
            Console.WriteLine(complaint);
        return complaints.Length == 0 ? 0 : 1;
    }

    private static void WriteEarnings(List<Earnings> earnings)
    {
        WriteHead(["five minutes", .. earnings.Select(static car => car.Car.Name)]);
        foreach (var way in WayToDrive.All)
            WriteRow([way.Name, .. earnings.Select(car => Describe(car.Pay[way]))]);

        // 950 money with 8 close passes and 2 wrecks becomes "950 (8) ††". Without close passes
        // the brackets are left out, and TrimEnd removes the space that stays when there are no
        // wrecks.
        static string Describe(RidePay pay) =>
            $"{pay.Money:n0}{(pay.ClosePasses > 0 ? $" ({pay.ClosePasses})" : "")} {new string('†', pay.Wrecks)}".TrimEnd();
    }

    private static void WritePrices()
    {
        WriteHead("car", "class", "price", "first upgrades", "all upgrades", "liveries");
        foreach (var car in CarList.All)
        {
            // The first car of the list is "given" whatever its price, so that is tested before
            // the prize. The first upgrades take element 0 of each price list, which must
            // therefore not be empty.
            WriteRow(
                car.Name,
                car.Class.ToFormattedString(),
                car == CarList.All[0] ? "given"
                    : car.IsPrize ? "won"
                    : $"{car.Price:n0}",
                List(PlayerCar.SoldUpgrades.Select(stat => car.UpgradePrices(stat)[0])),
                $"{PlayerCar.SoldUpgrades.Sum(stat => car.UpgradePrices(stat).Sum()):n0}",
                string.Join(
                    " / ",
                    car.Liveries.Select(static livery => $"{livery.Price:n0}{(livery.Currency == CurrencyType.gems ? " gems" : "")}")
                )
            );
        }

        static string List(IEnumerable<int> prices) => string.Join(" / ", prices.Select(static price => $"{price:n0}"));
    }

    private static void WriteHead(params string[] cells)
    {
        Console.WriteLine();
        WriteRow(cells);
        // One "---" for each heading, as a Markdown table needs the same number of cells in both
        // rows.
        WriteRow([.. cells.Select(static _ => "---")]);
    }

    private static void WriteRow(params string[] cells) => Console.WriteLine($"| {string.Join(" | ", cells)} |");
}
