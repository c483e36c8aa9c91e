namespace Slipline.Game.Ui;

public enum LoadingCurtainParams
{
    None = 0,
    LoadingStatus = 1,
}

public enum LoadingCurtainType
{
    SlideTopDown = 0,
    Fade = 1,
}

public readonly record struct LoadingCurtainConfigEntity(float PlaybackSpeed, LoadingCurtainParams Param, LoadingCurtainType Type)
{
    public LoadingCurtainConfigEntity(LoadingCurtainParams param, LoadingCurtainType type)
        : this(1, param, type) { }
}

/// <summary>The curtain that hides state changes. It is hidden when all callers that requested it have released it.</summary>
public interface ILoadingCurtainService
{
    Task ShowAsync(LoadingCurtainType type);
    Task ShowWithLoadingAsync(float speed);
    Task HideAsync();

    /// <summary>Hides the curtain even if callers have not released it.</summary>
    Task ForceHideAsync();
}

public sealed class LoadingCurtainService(IFullScreenUIService fullScreenUIService) : ILoadingCurtainService
{
    /// <summary>Callers that have not released the curtain.</summary>
    private int _mutex;

    private Task _hiding = Task.CompletedTask;

    public Task ShowAsync(LoadingCurtainType type) => TakeAsync(new LoadingCurtainConfigEntity(LoadingCurtainParams.None, type));

    public Task ShowWithLoadingAsync(float speed) =>
        TakeAsync(new LoadingCurtainConfigEntity(speed, LoadingCurtainParams.LoadingStatus, LoadingCurtainType.SlideTopDown));

    public Task HideAsync()
    {
        _mutex = Math.Max(0, _mutex - 1);
        return _mutex > 0 ? Task.CompletedTask : HideScreenAsync();
    }

    public Task ForceHideAsync()
    {
        _mutex = 0;
        return HideScreenAsync();
    }

    private async Task TakeAsync(LoadingCurtainConfigEntity look)
    {
        _mutex++;
        // A curtain that is being hidden cannot be stopped: wait, and show it again if it is still requested.
        await Task.WhenAny(_hiding);
        if (_mutex > 0)
            await fullScreenUIService.ShowAsync<LoadingCurtainBetweenMenuAndGame, LoadingCurtainConfigEntity>(look);
    }

    private Task HideScreenAsync() => _hiding = fullScreenUIService.HideAsync<LoadingCurtainBetweenMenuAndGame>();
}
