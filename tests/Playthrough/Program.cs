using Slipline;
using Slipline.Engine.Saving;
using Slipline.Playthrough;

// Plays the game in its real window, by keys and mouse, as a new player would. Needs an X screen of its own.
if (args is not ["first" or "second", var folder, ..])
{
    Console.Error.WriteLine("usage: Playthrough first|second DATA_FOLDER [FOLDER_FOR_PICTURES]");
    return 2;
}

var choices = Path.Combine(folder, "playthrough-choices.txt");
using (var data = new SaveFolder(folder))
using (new LogFile(data.PathOf("log.txt")))
using (var play = new Play(CommandLine.Parse([]), data))
{
    var player = new Player(play, args.ElementAtOrDefault(2));
    play.Begin();
    if (args[0] == "first") File.WriteAllText(choices, Visits.First(player));
    else Visits.Second(player, File.ReadAllText(choices));
}
Traces.Check(folder);
Console.WriteLine($"The {args[0]} visit went well.");
return 0;
