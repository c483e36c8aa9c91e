using Slipline.Game.Ui;

namespace Slipline.Game.Tutorials;

/// <summary>The steps of one tutorial, in order.</summary>
public sealed record TutorialReplicas(params TutorialReplica[] Steps);

/// <summary>One step: a line of the dialogue, and what is pointed at while it is shown.</summary>
public sealed record TutorialReplica([property: LocalizationKey] string TextKey)
{
    /// <summary>The text of a bubble at the tutorial's HUD part. Without one the part stays under the dimming.</summary>
    [LocalizationKey]
    public string? BubbleKey { get; init; }

    /// <summary>The key hints to show. The finger presses the first.</summary>
    public TutorialKeyHint[] KeyHints { get; init; } = [];
}

public enum TutorialKeyHint
{
    Accelerate,
    Steer,
    LaneAssist,
    Brake,
    Handbrake,
    DriftMode,
    Pause,
}
