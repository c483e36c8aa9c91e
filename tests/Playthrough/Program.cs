using Slipline;
using Slipline.Engine.Saving;
using Slipline.Game.Foundation;
using Slipline.Playthrough;

// Plays the game in its real window, by keys and mouse, as a new player would. Needs an X screen of its own.
// Every visit is a start of its own in the same folder, and has to find what the one before has left.
if (args is not [("ride" or "shop" or "look") and var visit, var folder, ..])
{
    Console.Error.WriteLine("usage: Playthrough ride|shop|look DATA_FOLDER [FOLDER_FOR_PICTURES]");
    return 2;
}

const int SavingsOfAnHour = 15_000;
var belongings = Path.Combine(folder, "playthrough.txt");
if (visit == "shop")
{
    using var data = new SaveFolder(folder);
    new SecureSaveLoad(data.Open("progress"), new DefaultJsonParser()).SetInt("coins", SavingsOfAnHour);
}

using (var data = new SaveFolder(folder))
using (new LogFile(data.PathOf("log.txt")))
using (var play = new Play(CommandLine.Parse([]), data))
{
    var player = new Player(play, args.ElementAtOrDefault(2));
    play.Begin();
    if (visit == "ride")
        Visits.Ride(player);
    else
    {
        var (before, now) = (File.ReadAllText(belongings), Visits.Belongings(player));
        Player.Expect(now == before, $"The game has forgotten something. It was left with:\n{before}and starts with:\n{now}");
        if (visit == "shop")
            Visits.Shop(player);
    }
    File.WriteAllText(belongings, Visits.Belongings(player));
    Visits.Quit(player);
}

var traces = new SaveFolderChecks(folder);
traces.ExpectNoError();
if (visit == "ride")
    traces.ExpectTwoPaidRides();
if (visit == "shop")
    traces.ExpectPurchases(SavingsOfAnHour);
return 0;
