using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;
using Slipline.Content;
using Slipline.Content.Cars;
using Slipline.Content.Icons;
using Slipline.Content.Maps;
using Slipline.Content.Screens;
using Slipline.Engine;
using Slipline.Engine.Desktop.Sound;
using Slipline.Engine.Desktop.Window;

namespace Slipline;

/// <summary>One session of the game, from the open window to its end.</summary>
internal sealed class Play : IDisposable
{
    private readonly CommandLine _wishes;
    private readonly SaveFolder _data;
    private readonly IDisposable? _sound;
    private readonly ShaderCache? _shaders;
    private volatile bool _isTerminated;

    public Play(CommandLine wishes, SaveFolder data)
    {
        (_wishes, _data) = (wishes, data);
        var (width, height) = wishes.Size ?? (1280, 720);
        Window = new GameWindow(Host, width, height);
        MesaShaderCache.FillHoles();
        Host.Drawing.Quality = Window.DefaultQuality;
        if (wishes.Size == null)
            Window.ScaleToDisplay();
        Window.SetIcon(AppIcon.Open());
        _sound = SoundCard.Connect(Host.Sound);
        if (wishes is { WantsGallery: false, Map: null })
            _shaders = ShaderCache.Start(Host, Window, data);
    }

    public GameHost Host { get; } = new();
    public GameWindow Window { get; }

    public void Run()
    {
        // A termination signal also saves the game.
        using var term = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Terminate);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Terminate);

        Begin();
        CodeWarmUp.StartAsync(Host).Forget();
        while (!Host.IsOver)
            Frame();
        if (Host is { Failure: { } failure, IsFailureShown: false })
            ExceptionDispatchInfo.Throw(failure);
    }

    public void Begin()
    {
        if (_wishes.WantsGallery)
            Gallery.Open(Host);
        else if (_wishes.Map != null)
            GameStart.Drive(Host, _data, FindMap(_wishes.Map), FindCar(_wishes.Car).Hash);
        else
            GameStart.Begin(Host, _data);
    }

    public void Frame()
    {
        // One more frame, so that pending saves are written.
        if (Window.WantsToClose || _isTerminated)
            Host.Quit();
        Window.Frame();
        _data.SaveChanges();
    }

    public void Dispose()
    {
        _shaders?.Dispose();
        _sound?.Dispose();
        Window.Dispose();
    }

    private void Terminate(PosixSignalContext context)
    {
        context.Cancel = true;
        _isTerminated = true;
    }

    private static string FindMap(string name) =>
        OpenMap.Hashes.FirstOrDefault(hash => hash.Equals(name, StringComparison.OrdinalIgnoreCase))
        ?? throw new UserFacingException($"There is no map \"{name}\". Choose one of: {string.Join(", ", OpenMap.Hashes)}.");

    private static PlayerCar FindCar(string? name)
    {
        if (name == null)
            return CarList.All[0];
        return CarList.All.FirstOrDefault(car => NameOf(car).Equals(name, StringComparison.OrdinalIgnoreCase))
            ?? throw new UserFacingException(
                $"There is no car \"{name}\". Choose one of: {string.Join(", ", CarList.All.Select(NameOf))}."
            );
    }

    private static string NameOf(PlayerCar car) => car.Key[(car.Key.LastIndexOf('/') + 1)..];
}
