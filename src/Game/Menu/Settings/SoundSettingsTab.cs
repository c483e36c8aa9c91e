/*
 * Ties two sliders to the saved volumes: a move is saved at once, and showing the tab loads them.
 * SetDependencies must precede OnWake, which binds the handlers to the service instance.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Presentation;

namespace Slipline.Game.Menu;

public sealed class SoundSettingsTab : SettingsTab
{
    private ISoundService _sound = null!;

    public required Slider Music { get; init; }
    public required Slider Sounds { get; init; }

    public void SetDependencies(ISoundService sound) => _sound = sound;

    protected override void OnWake()
    {
        Music.Moved += _sound.SaveMusicVolume01;
        Sounds.Moved += _sound.SaveSoundVolume01;
    }

    protected override void ShowValues() => (Music.Value, Sounds.Value) = (_sound.GetSavedMusicVolume01(), _sound.GetSavedSoundVolume01());
}
