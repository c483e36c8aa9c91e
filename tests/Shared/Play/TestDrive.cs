/*
 * Starts the game directly in a ride on one map, with its save data in a temporary folder, and
 * exposes the player's car to tests. The constructor returns once that car exists and, by default,
 * the countdown is over; afterwards callers advance the game through Host.
 */
using Slipline.Content;
using Slipline.Content.Cars;
using Slipline.Engine.Injection;
using Slipline.Engine.Input;
using Slipline.Engine.Saving;
using Slipline.Game.Ecs;
using Slipline.Game.Race;
using Slipline.Game.Vehicle;

namespace Slipline;

/// <summary>The whole game on an empty road, as <c>--drive</c> starts it.</summary>
internal sealed class TestDrive : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private readonly SaveFolder _data;

    public TestDrive(PlayerCar? car = null, string map = "coast-day", bool waitsForGo = true, string? developerJson = null)
    {
        // Must be written before the game starts on this folder.
        if (developerJson != null)
            File.WriteAllText(Path.Combine(_folder.Path, "developer.json"), developerJson);
        _data = new SaveFolder(_folder.Path);
        Game = GameStart.Drive(Host, _data, map, (car ?? CarList.All[0]).Hash);
        var players = Contexts.sharedInstance.game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.CarController));
        // The car appears only while frames run, and First below needs a match.
        Host.Run(Host.Tasks.Until(() => players.Count == 1));
        Player = players.First();
        if (waitsForGo)
            WaitForGo();
    }

    public GameHost Host { get; } = TestGame.Create();
    public Container Game { get; }
    public GameEntity Player { get; }
    public ICarController Car => Player.CarController;

    public void WaitForGo()
    {
        var countdown = Game.Resolve<ICountdownStatusService>();
        Host.Run(Host.Tasks.Until(() => !countdown.IsRunning));
    }

    public void Hold(float seconds, params Key[] keys)
    {
        foreach (var key in keys)
            Host.Input.Set(key, true);
        // Rounds to whole frames, so under half a frame runs none.
        Host.RunFrames((int)MathF.Round(seconds / TestGame.FrameSeconds));
        foreach (var key in keys)
            Host.Input.Set(key, false);
    }

    public void Tap(Key key)
    {
        Hold(0.04f, key);
        // Without keys this only runs frames, which separates successive taps.
        Hold(0.04f);
    }

    public void Dispose()
    {
        // Disposing the data saves the game, so its folder must still exist.
        _data.Dispose();
        _folder.Dispose();
    }
}
