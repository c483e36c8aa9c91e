/*
 * Supplies a map's road spline, either created from a template asset or, for a map without a road,
 * as a dummy made from a rotation.
 */
namespace Slipline.Game.World;

public interface IRaceMapSplineLoader
{
    Task<IRaceMapSpline> LoadSplineAsync();
    void UnloadSpline();
}

/// <summary>Creates the map's spline from its template, which stays loaded as long as the map.</summary>
public sealed class RaceMapSplineLoader(IAssetProvider assetProvider, ISceneObjectInstantiator instantiator, string splineAddress)
    : IRaceMapSplineLoader
{
    private IRaceMapSpline? _spline;
    private SceneObject? _splineObject;
    private IAssetHolder<Template>? _splineAssetHolder;

    /// <summary>
    /// Each field is set as soon as its step succeeds, so after a failure UnloadSpline frees just
    /// what exists, such as the object of a template that has no spline.
    /// </summary>
    public async Task<IRaceMapSpline> LoadSplineAsync()
    {
        (_splineAssetHolder, var template) = await assetProvider.LoadRequiredAssetAsync<Template>(splineAddress);
        _splineObject = instantiator.InstantiateWithDependencies(template);
        _spline =
            _splineObject.Get<IRaceMapSpline>()
            ?? throw new InvalidOperationException($"The template \"{splineAddress}\" has no road spline.");
        await _spline.InitializeAsync();
        await FrameTasks.Current.Frames(1);
        return _spline;
    }

    /// <summary>
    /// Goes backwards through the loading: the spline is cleaned up before its object is destroyed,
    /// and the template is released last. A second call does nothing, as the fields are null by
    /// then.
    /// </summary>
    public void UnloadSpline()
    {
        _spline?.Cleanup();
        _splineObject?.Destroy();
        _splineAssetHolder?.ReleaseAsset();
        (_spline, _splineObject, _splineAssetHolder) = (null, null, null);
    }
}

public sealed class DummyRaceMapSplineLoader(Vector3 rotation) : IRaceMapSplineLoader
{
    public Task<IRaceMapSpline> LoadSplineAsync() => Task.FromResult<IRaceMapSpline>(new DummyRaceMapSpline(rotation));

    /// <summary>
    /// The dummy spline comes from no asset, so there is nothing to release.
    /// </summary>
    public void UnloadSpline() { }
}
