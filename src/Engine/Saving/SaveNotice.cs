namespace Slipline.Engine.Saving;

/// <summary>Problems of the saved game that the player is told about.</summary>
public enum SaveNotice
{
    /// <summary>A value was damaged in both files, and its default is used.</summary>
    ValueSetAside,

    /// <summary>A file or one of its values was damaged or missing, and the copy is used.</summary>
    RestoredFromCopy,

    /// <summary>A file could not be read, for want of rights or by a fault of the disk. The other one is used.</summary>
    Unreadable,

    /// <summary>A file was damaged, and there is no good copy.</summary>
    Lost,

    /// <summary>Writing fails. Repeated every minute until it works again.</summary>
    CannotSave,
    SavedAgain,
}
