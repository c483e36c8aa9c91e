using Slipline.Engine.Drawing;

namespace Slipline.Game.Ai;

/// <summary>Hides all that can be seen of a car, also the glows, the light of the lamps and the flames, which do not fade.</summary>
public sealed class CarVisibility : Component
{
    private readonly List<Component> _hidden = [];

    public bool IsHidden { get; private set; }

    public void Hide()
    {
        if (IsHidden)
            return;
        IsHidden = true;
        // Also the lamps that are off: they may be switched on in the meantime.
        HideAll<MeshRenderer>();
        HideAll<Lamp>();
        HideAll<ParticleEmitter>();
    }

    public void Show()
    {
        IsHidden = false;
        foreach (var part in _hidden)
            part.Enabled = true;
        _hidden.Clear();
    }

    /// <summary>The car may return to a pool, as may the figure of its driver.</summary>
    protected override void OnDisabled() => Show();

    private void HideAll<T>()
        where T : Component
    {
        foreach (var part in SceneObject.GetAllInChildren<T>(includeInactive: true).Where(static part => part.Enabled))
        {
            part.Enabled = false;
            _hidden.Add(part);
        }
    }
}
