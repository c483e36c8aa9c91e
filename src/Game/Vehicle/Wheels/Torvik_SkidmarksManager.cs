namespace Slipline.Game.Vehicle;

/// <summary>The skid marks of all cars, with one buffer for each surface, and their scratches on rails and walls.</summary>
public sealed class Torvik_SkidmarksManager : Torvik_Singleton<Torvik_SkidmarksManager>
{
    private Torvik_Skidmarks[] _skidmarks = [];
    private Torvik_Skidmarks? _scratches;

    /// <returns>The index of the mark, to continue the strip from it; -1 if none was added.</returns>
    public int AddSkidMark(Vector3 position, Vector3 normal, float intensity, float width, int lastIndex, int groundIndex) =>
        _skidmarks[groundIndex].AddSkidMark(position, normal, intensity, width, lastIndex);

    /// <inheritdoc cref="AddSkidMark"/>
    public int AddScratch(Vector3 position, Vector3 normal, float intensity, float width, int lastIndex)
    {
        if (_scratches is not { } scratches)
            return -1;
        scratches.SceneObject.SetActive(true);
        return scratches.AddSkidMark(position, normal, intensity, width, lastIndex);
    }

    public void Clean()
    {
        _scratches?.Clean();
        foreach (var strip in _skidmarks)
            strip.Clean();
    }

    protected override void OnWake()
    {
        _skidmarks =
        [
            .. Torvik_GroundMaterials
                .Of(Host)
                .frictions.Select(ground =>
                    new SceneObject("Skidmarks " + ground.name, SceneObject).Add(new Torvik_Skidmarks(ground.skidmark))
                ),
        ];
        _scratches = new SceneObject("Scratches", SceneObject).Add(new Torvik_Skidmarks(Torvik_GroundMaterials.Of(Host).barrierScratch));
        // Hidden until the first scratch, which must not wait for its shader.
        _scratches.SceneObject.CollectInChildren(Host.Drawing.Upcoming);
        _scratches.SceneObject.SetActive(false);
    }
}
