using Slipline.Engine.Ui;
using Slipline.Game.Presentation;
using Slipline.Game.Ui;

namespace Slipline.Game.Menu;

public readonly record struct SettingsScreenShowUIEntity(Action CloseAction);

/// <summary>The settings, on one tab for each subject. Changes apply at once, without confirmation.</summary>
public sealed class SettingsScreen : FullScreenUIBase, IFullScreenShowableWithParam<SettingsScreenShowUIEntity>, IFullScreenHideable
{
    private const float FadeDuration = 0.15f;

    private ITopBarButtonsService _topBar = null!;
    private IMusicUnderwaterEffectService _muffling = null!;

    public required CanvasGroup CanvasGroup { get; init; }

    /// <summary>Dims the scene behind the tabs.</summary>
    public required CanvasGroup Page { get; init; }
    public required ISegmentButtonsBlock TabButtons { get; init; }

    /// <summary>In the order of their buttons.</summary>
    public required IReadOnlyList<SettingsTab> Tabs { get; init; }

    /// <summary>The heading of each tab.</summary>
    public required IReadOnlyList<SceneObject> Intros { get; init; }

    /// <summary>The panel with the tabs. It narrows, and drops the heading, for a tab that wants a clear view.</summary>
    public required RectTransform Sheet { get; init; }
    public required float SheetWidth { get; init; }
    public required float NarrowSheetWidth { get; init; }

    public void SetDependencies(ITopBarButtonsService topBar, IMusicUnderwaterEffectService muffling) =>
        (_topBar, _muffling) = (topBar, muffling);

    public override void Initialize()
    {
        TabButtons.onSelectionChanged += ShowTab;
        TabButtons.ForceSelectAtIndexWithoutNotify(0);
        ShowTab(0);
    }

    public void OnShown(SettingsScreenShowUIEntity param)
    {
        _topBar.ShowBackButton<SettingsScreen>(param.CloseAction);
        _muffling.ApplyUnderwaterEffect();
        ShowTab(TabButtons.SelectionIndex);
    }

    public void OnHidden()
    {
        _topBar.HideBackButton<SettingsScreen>();
        _muffling.DiscardUnderwaterEffect();
    }

    protected override UIAnimation CreateShowAnimation() => new FadeUIAnimation(CanvasGroup, 0, 1, FadeDuration);

    protected override UIAnimation CreateHideAnimation() => new FadeUIAnimation(CanvasGroup, 1, 0, FadeDuration);

    private void ShowTab(int index)
    {
        var isViewClear = Tabs[index].WantsClearView;
        for (var i = 0; i < Tabs.Count; i++)
        {
            Tabs[i].SceneObject.SetActive(i == index);
            Intros[i].SetActive(i == index && !isViewClear);
        }
        Page.Alpha = isViewClear ? 0 : 1;
        Sheet.Size = Sheet.Size with { X = isViewClear ? NarrowSheetWidth : SheetWidth };
    }
}

/// <summary>
/// The settings of one subject. The controls read the current values each time the tab is shown, as other screens can change them too.
/// </summary>
public abstract class SettingsTab : UiComponent
{
    /// <summary>Whether the scene stays undimmed, because it shows what the tab changes.</summary>
    public virtual bool WantsClearView => false;

    protected sealed override void OnEnabled() => ShowValues();

    protected abstract void ShowValues();
}
