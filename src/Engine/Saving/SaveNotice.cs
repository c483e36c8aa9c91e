namespace Slipline.Engine.Saving;

/// <summary>What has happened to the saved game that the player should know.</summary>
public enum SaveNotice
{
    /// <summary>A value was damaged, and its default stands in.</summary>
    ValueSetAside,

    /// <summary>A file was damaged or missing, and the copy before it is used.</summary>
    RestoredFromCopy,

    /// <summary>A file was damaged, and there is no good copy.</summary>
    Lost,

    /// <summary>Writing fails. Repeated every minute for as long as it does.</summary>
    CannotSave,
    SavedAgain,
}
