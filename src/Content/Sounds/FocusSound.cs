/*
 * Plays a soft tick in LateUpdate when the focus that Host.Ui shows has moved from one control to
 * another since the previous call.
 */
using Slipline.Engine.Frames;
using Slipline.Engine.Scenes;
using Slipline.Engine.Sound;
using Slipline.Engine.Ui;
using Slipline.Game.Presentation.Sound;

namespace Slipline.Content.Sounds;

/// <summary>Ticks softly while keys or a pad walk from button to button.</summary>
public sealed class FocusSound : Component, ILateUpdate
{
    private const float Volume = 0.7f;

    private AudioBus? _bus;
    private Control? _focused;

    public void SetDependencies(ISoundService soundService) => _bus = soundService.SoundAudioMixer;

    public void LateUpdate()
    {
        var focused = Host.Ui.ShowsFocus ? Host.Ui.Focused : null;
        // Both must be set, so focus that appears after none was shown stays silent, as does focus
        // that goes away.
        if (focused != null && _focused != null && focused != _focused) Host.Sound.PlayOnce(GameSounds.Load("ui/focus"), _bus, Volume);
        _focused = focused;
    }
}
