/*
 * Takes waiting notices from the save folder on each update and shows each as a toast with a text
 * for its kind and the name of the file.
 */
using Slipline.Engine.Saving;
using Slipline.Game.Ui;

namespace Slipline.Game.App;

/// <summary>Tells the player what has happened to the saved game.</summary>
public sealed class SaveNoticeReporter(SaveFolder data, IToastService toasts) : IUpdatable
{
    public void OnUpdate()
    {
        // Loops until no notice is left, so several can appear in one update.
        while (data.TryTakeNotice(out var notice, out var file))
            toasts.Show(TextKeyOf(notice), file);
    }

    /// <summary>
    /// A new kind of notice needs a text key here, or showing it throws.
    /// </summary>
    private static string TextKeyOf(SaveNotice notice) =>
        notice switch
        {
            SaveNotice.ValueSetAside => "Toast.SaveValueDamaged",
            SaveNotice.RestoredFromCopy => "Toast.SaveRestored",
            SaveNotice.Unreadable => "Toast.SaveUnreadable",
            SaveNotice.Lost => "Toast.SaveLost",
            SaveNotice.CannotSave => "Toast.CannotSave",
            SaveNotice.SavedAgain => "Toast.SavedAgain",
            _ => throw new ArgumentOutOfRangeException(nameof(notice)),
        };
}
