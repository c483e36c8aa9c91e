using Slipline.Engine.Drawing;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;
using Slipline.Game.World;

namespace Slipline.Game.Ai;

/// <summary>Fades a car and its driver by the alpha of their materials.</summary>
public sealed class GhostNearPlayerBehaviour : Component, ITransparentNearPlayerBehaviour
{
    /// <summary>
    /// The share of a material's alpha that is left where the car fully hides the player's. With more, an open car looks like
    /// a frame of glass.
    /// </summary>
    private const float DitherAlpha = 0.1f;

    /// <summary>Seconds in which a car vanishes or returns.</summary>
    private const float FadeSeconds = 0.15f;

    // The shares of its presence at which a car does so: one that stays half there looks like a fault.
    private const float VanishesBelow = 0.35f,
        ReturnsAbove = 0.65f;

    private readonly List<MaterialData> _materialsData = [];
    private readonly List<Material> _glows = [];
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
            _glows.AddRange(renderer.Materials.Where(static material => material.Surface == Surface.Glow));
        }
    }

    public void MakeTransparent()
    {
        if (!CheckInitialized())
            return;
        _isTransparent = true;
        foreach (var data in _materialsData)
            data.Material.EnableAlphaTest();
        foreach (var glow in _glows)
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
        Shadow?.Strength = 1;
        foreach (var data in _materialsData)
        {
            data.Material.DisableAlphaTest();
            data.Material.SetMaterialAlpha(data.DefaultAlpha);
        }
        foreach (var glow in _glows)
            glow.DisableAlphaTest();
    }

    public void SetTransparentPercentage(float percentage01, float presence01 = 1)
    {
        if (!CheckInitialized() || !_isTransparent)
            return;
        _isPresent = presence01 > (_isPresent ? VanishesBelow : ReturnsAbove);
        _presence = presence01 <= 0 ? 0 : Smoothing.MoveTowards(_presence, _isPresent ? 1 : 0, Host.Clock.DeltaTime / FadeSeconds);
        if (_presence <= 0)
            Visibility.Hide();
        else if (Visibility.IsHidden)
            Visibility.Show();
        var share = float.Lerp(1, DitherAlpha, percentage01) * _presence;
        Shadow?.Strength = share * share;
        foreach (var data in _materialsData)
            data.Material.SetMaterialAlpha(data.DefaultAlpha * share);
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

    /// <summary>Glows keep their alpha, since the lamps control it. They only have to be drawn after the car that they belong to.</summary>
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
