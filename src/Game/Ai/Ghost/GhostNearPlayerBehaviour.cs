using Slipline.Engine.Drawing;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;
using Slipline.Game.World;

namespace Slipline.Game.Ai;

/// <summary>Fades a car with its driver, lamps and shadow, by the alpha of their materials.</summary>
public sealed class GhostNearPlayerBehaviour : Component, ITransparentNearPlayerBehaviour
{
    /// <summary>The share of a material's alpha that is left beside the player.</summary>
    private const float DitherAlpha = 0.45f;

    /// <summary>The share that is left where the car fully hides the player's. With more, an open car looks like a frame of glass.</summary>
    private const float VeilAlpha = 0.1f;

    /// <summary>Seconds in which a car vanishes or returns.</summary>
    private const float FadeSeconds = 0.15f;

    // The share of its presence below which a car vanishes: one that stays half there looks like a fault.
    private const float VanishesBelow = 0.35f;

    // The share of its presence above which it returns.
    private const float ReturnsAbove = 0.65f;

    private readonly List<MaterialData> _materialsData = [];
    private readonly List<(Material Material, Color Color)> _glows = [];
    private readonly List<Lamp> _lamps = [];
    private readonly List<(MeshRenderer Renderer, Material[] Materials)> _originals = [];
    private IGameLogger _gameLogger = null!;
    private bool _isInitialized;
    private bool _isTransparent;
    private bool _isPresent = true;
    private float _presence = 1;

    /// <summary>The shadow sets its own alpha, and leaves the car's hierarchy when the car starts.</summary>
    public CarShadow? Shadow { get; init; }

    public required CarVisibility Visibility { get; init; }

    public void SetDependencies(IGameLogger gameLogger) => _gameLogger = gameLogger;

    public void Initialize()
    {
        if (_isInitialized)
            return;
        _isInitialized = true;
        var shell = SceneObject.Get<CarModel>()?.Shell;
        foreach (var renderer in SceneObject.GetAllInChildren<MeshRenderer>())
        {
            if (renderer == Shadow?.ShadowRenderer)
                continue;
            // The shell already has materials of its own, which its lamps refer to.
            if (renderer != shell)
                GiveOwnMaterials(renderer);
            foreach (var material in renderer.Materials.Where(CanFade))
                _materialsData.Add(new MaterialData(material, material.GetMaterialAlpha()));
            foreach (var glow in renderer.Materials.Where(static material => material.Surface == Surface.Glow))
                _glows.Add((glow, glow.BaseColor));
        }
        _lamps.AddRange(SceneObject.GetAllInChildren<Lamp>(includeInactive: true));
    }

    public void MakeTransparent()
    {
        if (!CheckInitialized())
            return;
        _isTransparent = true;
        foreach (var data in _materialsData)
            data.Material.EnableAlphaTest();
        foreach (var (glow, _) in _glows)
            glow.EnableAlphaTest();
    }

    public void MakeOpaque()
    {
        if (!CheckInitialized())
            return;
        _isTransparent = false;
        _isPresent = true;
        _presence = 1;
        Visibility.Show();
        SetShare(1);
        foreach (var data in _materialsData)
            data.Material.DisableAlphaTest();
        foreach (var (glow, _) in _glows)
            glow.DisableAlphaTest();
    }

    public void SetTransparentPercentage(float percentage01, float veil01 = 0, float presence01 = 1)
    {
        if (!CheckInitialized() || !_isTransparent)
            return;
        _isPresent = presence01 > (_isPresent ? VanishesBelow : ReturnsAbove);
        _presence = presence01 <= 0 ? 0 : Smoothing.MoveTowards(_presence, _isPresent ? 1 : 0, Host.Clock.DeltaTime / FadeSeconds);
        if (_presence <= 0)
            Visibility.Hide();
        else if (Visibility.IsHidden)
            Visibility.Show();
        SetShare(float.Lerp(float.Lerp(1, DitherAlpha, percentage01), VeilAlpha, veil01) * _presence);
    }

    /// <summary>Marks the materials early: the car first fades after the start, when preparing its shaders would stall a frame.</summary>
    protected override void OnEnabled()
    {
        foreach (var renderer in SceneObject.GetAllInChildren<MeshRenderer>())
        foreach (var material in renderer.Materials.Where(CanFade))
            material.MayFade = true;
    }

    /// <summary>Restores the shared materials, since the driver figure returns to its pool and must not be faded in its next car.</summary>
    protected override void OnDestroyed()
    {
        foreach (var (renderer, materials) in _originals)
            renderer.Materials = materials;
    }

    private void SetShare(float share)
    {
        Shadow?.Strength = share * share;
        foreach (var data in _materialsData)
            data.Material.SetMaterialAlpha(data.DefaultAlpha * share);
        foreach (var (glow, color) in _glows)
            glow.BaseColor = (color * share).WithAlpha(glow.BaseColor.A);
        foreach (var lamp in _lamps)
            lamp.Brightness = share;
    }

    /// <summary>Glows fade by their colour, since the lamps control their alpha.</summary>
    private static bool CanFade(Material material) => material.IsDitherSupported() && material.Surface != Surface.Glow;

    private void GiveOwnMaterials(MeshRenderer renderer)
    {
        _originals.Add((renderer, renderer.Materials));
        renderer.Materials = [.. renderer.Materials.Select(static material => CanFade(material) ? material.Copy() : material)];
    }

    private bool CheckInitialized()
    {
        if (!_isInitialized)
            _gameLogger.LogWarning(GameLogType.Game, $"GhostNearPlayerBehaviour should be initialized. {SceneObject.Name}");
        return _isInitialized;
    }

    private readonly record struct MaterialData(Material Material, float DefaultAlpha);
}
