using System.Runtime.InteropServices;
using Slipline.Content;
using Slipline.Content.Cars;
using Slipline.Content.Cars.Models;
using Slipline.Content.Maps;
using Slipline.Content.Screens;
using Slipline.Engine;
using Slipline.Engine.Desktop.Sound;
using Slipline.Engine.Desktop.Window;

namespace Slipline;

/// <summary>One session of the game, from the open window to its end.</summary>
internal sealed class Play(CommandLine wishes, SaveFolder data)
{
    private volatile bool _isTerminated;

    public void Run()
    {
        // Whoever ends the program from outside loses nothing either.
        using var term = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Terminate);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Terminate);

        var host = new GameHost();
        using var window = new GameWindow(host, wishes.Width, wishes.Height);
        using var sound = SoundCard.Connect(host.Sound);
        if (wishes.WantsGallery) Gallery.Open(host);
        else if (wishes.Map != null) GameStart.Drive(host, data, FindMap(wishes.Map), FindCar(wishes.Car).Hash);
        else GameStart.Begin(host, data);
        while (!host.IsOver)
        {
            // One more frame, for whatever waits to be saved.
            if (window.WantsToClose || _isTerminated) host.Quit();
            window.Frame();
            data.SaveChanges();
        }
        if (host.Failure is { } failure) throw new InvalidOperationException(failure);
    }

    private void Terminate(PosixSignalContext context)
    {
        context.Cancel = true;
        _isTerminated = true;
    }

    private static string FindMap(string name) => OpenMap.Hashes.FirstOrDefault(hash => hash.Equals(name, StringComparison.OrdinalIgnoreCase))
        ?? throw new PlainProblem($"There is no map \"{name}\". Choose one of: {string.Join(", ", OpenMap.Hashes)}.");

    private static PlayerCar FindCar(string? name)
    {
        if (name == null) return CarList.All[0];
        return CarList.All.FirstOrDefault(car => NameOf(car).Equals(name, StringComparison.OrdinalIgnoreCase))
            ?? throw new PlainProblem($"There is no car \"{name}\". Choose one of: {string.Join(", ", CarList.All.Select(NameOf))}.");
    }

    private static string NameOf(PlayerCar car) => car.Key[(car.Key.LastIndexOf('/') + 1)..];
}
