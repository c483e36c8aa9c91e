/*
 * Initializes the ads provider in the first loading pass.
 */
namespace Slipline.Game.Services;

public sealed class AdsProviderRunner(IAdsProvider ads) : IFirstPassLoader
{
    public int LoadPriority => -199;

    public Task LoadAsync() => ads.InitializeAsync();
}
