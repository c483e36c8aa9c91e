namespace Slipline.Game.Modes;

/// <summary>Each status is followed by its selected form.</summary>
public enum ProgressionKnobStatus
{
    Completed = 0,
    CompletedSelected = 1,
    Unlocked = 2,
    UnlockedSelected = 3,
    Locked = 4,
    LockedSelected = 5,
}

/// <summary>The mark of one race or rival in a row.</summary>
public abstract class IProgressionKnob : Component
{
    public abstract void SetStatus(ProgressionKnobStatus status);
}

/// <summary>An object may stand for several statuses, and a status for several objects.</summary>
public sealed class SceneObjectProgressionKnob : IProgressionKnob
{
    public required IReadOnlyList<(SceneObject Holder, ProgressionKnobStatus Status)> Looks { get; init; }

    public override void SetStatus(ProgressionKnobStatus status)
    {
        foreach (var look in Looks)
            look.Holder.SetActive(false);
        foreach (var look in Looks.Where(look => look.Status == status))
            look.Holder.SetActive(true);
    }
}

public sealed class ProgressionKnobLayout : Component
{
    public required IReadOnlyList<IProgressionKnob> Knobs { get; init; }

    public void UpdateLayout(int lastUnlockedIndex, int selectedIndex)
    {
        for (var i = 0; i < Knobs.Count; i++)
        {
            var status =
                i < lastUnlockedIndex ? ProgressionKnobStatus.Completed
                : i == lastUnlockedIndex ? ProgressionKnobStatus.Unlocked
                : ProgressionKnobStatus.Locked;
            Knobs[i].SetStatus(i == selectedIndex ? status + 1 : status);
        }
    }
}
