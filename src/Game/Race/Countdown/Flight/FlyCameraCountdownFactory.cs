/*
 * Creates the countdown entity for a race: a camera flight with a random view template, or the
 * plain numbers if the config lists no flights. The loaded config is kept for later calls.
 */
namespace Slipline.Game.Race;

/// <summary>The camera flights. Each race picks one at random.</summary>
public sealed record FlyCameraCountdownTemplatesConfig(IReadOnlyList<Template<MetaEntityView>> Templates);

public interface IFlyCameraCountdownFactory
{
    Task<MetaEntity> CreateCountdownAsync();
}

public sealed class FlyCameraCountdownFactory(IAssetProvider assetProvider, ICountdownFactory plainCountdown) : IFlyCameraCountdownFactory
{
    public const string TemplatesAddress = "fly_camera_countdown_config";

    private IAssetHolder<FlyCameraCountdownTemplatesConfig>? _templates;

    public async Task<MetaEntity> CreateCountdownAsync()
    {
        _templates ??= await assetProvider.LoadAssetAsync<FlyCameraCountdownTemplatesConfig>(TemplatesAddress);
        // A missing asset is an error, whereas an empty list is a valid setting that leads to the
        // plain countdown.
        var templates =
            _templates.Asset?.Templates
            ?? throw new InvalidOperationException($"The flights before a race are missing: there is no asset \"{TemplatesAddress}\".");
        if (templates.Count == 0)
            return plainCountdown.CreateCountdown();
        var countdown = CreateEntity.EmptyMeta().AddMetaViewTemplate(templates[RandomSource.Looks.Range(0, templates.Count)]);
        // The Countdown mark lets the status service and the win or loss cleanup treat the flight
        // as a countdown. Without a CountdownTik, CountdownTikSystem passes it over.
        countdown.isCountdown = countdown.isFlyCameraCountdown = true;
        return countdown;
    }
}
