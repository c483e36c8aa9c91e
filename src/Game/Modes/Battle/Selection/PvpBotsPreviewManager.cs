/*
 * Owns the holders of the rivals' cars from CreatePreviewsAsync to DestroyPreviews. They are
 * spawned one after another in the order of the selector's list, so the holder at an index belongs
 * to the rival at that index, and SelectPreview can take the selected index as it is. Creation
 * adds to the list without clearing it, so DestroyPreviews has to run between two creations.
 */
using Slipline.Game.Config;
using Slipline.Game.World;

namespace Slipline.Game.Modes.Battle;

/// <summary>Places the rivals' cars along the road, and switches to the camera of the selected one.</summary>
public interface IPvpBotsPreviewManager
{
    Task CreatePreviewsAsync();
    void DestroyPreviews();
    void SelectPreview(int index);
}

public sealed class PvpBotsPreviewManager(
    IStaticDataProvider staticData,
    IRaceMapSelector maps,
    IPvpBotConfigSelector rivals,
    IPvpBotPreviewHolderFactory factory
) : IPvpBotsPreviewManager
{
    private readonly List<PvpBotPreviewHolder> _holders = [];

    public async Task CreatePreviewsAsync()
    {
        var map = maps.GetCurrentRaceMap()!;
        var direction = map.PvpBotPreviewDirectionAlongSpline;
        var gap = staticData.GetFloat(StaticDataKeys.DistanceBetweenPvpCarPreview);
        var choices = rivals.GetBotConfigs();
        for (var i = 0; i < choices.Count; i++)
        {
            // Cars that face against the spline fill the slots in reverse: of three rivals, the
            // first takes slot 2 and the last slot 0. Seen in driving direction, the first rival
            // is the rearmost either way.
            var slot = direction == DirectionAlongSpline.ForwardAlongSpline ? i : choices.Count - 1 - i;
            var holder = await factory.SpawnPvpBotPreviewAsync(choices[i], map.PvpBotPreviewCarSplineOffset + gap * slot, direction);
            // Added before the prewarm, so that DestroyPreviews finds the holder even if the
            // prewarm fails.
            _holders.Add(holder);
            await holder.PrewarmAsync();
        }
    }

    public void DestroyPreviews()
    {
        foreach (var holder in _holders)
            factory.DestroyPvpBotPreview(holder);
        _holders.Clear();
    }

    public void SelectPreview(int index)
    {
        foreach (var holder in _holders)
            holder.DeactivateCamera();
        _holders[index].ActivateCamera();
    }
}
