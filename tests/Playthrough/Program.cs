using Slipline;
using Slipline.Engine.Saving;
using Slipline.Game.Foundation;
using Slipline.Game.Modes.Campaign;
using Slipline.Playthrough;

// Plays the game in its real window, by keys and mouse, as a new player would. Needs an X screen of its own.
// Every visit is a new start with the same folder, and checks the state that the previous one saved.
if (args is not [("ride" or "shop" or "race" or "look") and var visit, var folder, ..])
{
    Console.Error.WriteLine("usage: Playthrough ride|shop|race|look DATA_FOLDER [FOLDER_FOR_PICTURES]");
    return 2;
}

const int SavingsOfAnHour = 20_000;
var belongings = Path.Combine(folder, "playthrough.txt");
var achievements = Path.Combine(folder, "playthrough-races.txt");

// Earning this in the window would take too long.
if (visit == "shop")
    ChangeProgress(static progress => progress.SetInt("coins", SavingsOfAnHour));
if (visit == "race")
    ChangeProgress(static progress => progress.Write("el.rc.cmpg", new RaceNumber(ChapterIndex: 1, RaceIndex: 0)));

using (var speakers = new SpeakerRecording())
using (var data = new SaveFolder(folder))
using (new LogFile(data.PathOf("log.txt")))
using (var play = new Play(CommandLine.Parse([]), data))
{
    var player = new Player(play, speakers, args.ElementAtOrDefault(2));
    play.Begin();
    switch (visit)
    {
        case "ride":
            Visits.Ride(player);
            break;
        case "shop":
            ExpectKept(belongings, Visits.Belongings(player));
            Visits.Shop(player);
            break;
        case "race":
            ExpectKept(belongings, Visits.Belongings(player));
            RaceVisit.Go(player);
            File.WriteAllText(achievements, RaceVisit.Achievements(player));
            break;
        case "look":
            ExpectKept(belongings, Visits.Belongings(player));
            ExpectKept(achievements, RaceVisit.Achievements(player));
            break;
    }
    File.WriteAllText(belongings, Visits.Belongings(player));
    Visits.Quit(player);
}

var checks = new SaveFolderChecks(folder);
checks.ExpectNoError();
if (visit == "ride")
    checks.ExpectTwoPaidRides();
if (visit == "shop")
    checks.ExpectPurchases(SavingsOfAnHour);
return 0;

void ChangeProgress(Action<SecureSaveLoad> change)
{
    using var data = new SaveFolder(folder);
    change(new SecureSaveLoad(data.Open("progress"), new DefaultJsonParser()));
}

static void ExpectKept(string file, string now)
{
    var before = File.ReadAllText(file);
    Player.Expect(now == before, $"The game has forgotten something. It was left with:\n{before}\nand starts with:\n{now}");
}
