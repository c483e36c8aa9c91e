using Slipline.Engine.Ui;
using Slipline.Game.Economy;

namespace Slipline.Game.Menu;

/// <summary>A layout with one card for each mission of a service.</summary>
public sealed class MissionCardsHolder : UiComponent
{
    private readonly List<MissionCard> _cards = [];
    private ISceneObjectInstantiator _instantiator = null!;

    public required Template<MissionCard> CardTemplate { get; init; }
    public IReadOnlyList<MissionCard> Cards => _cards;

    public void SetDependencies(ISceneObjectInstantiator instantiator) => _instantiator = instantiator;

    /// <summary>The new cards are empty until they are updated.</summary>
    public void RespawnCardsView(IMissionsService service)
    {
        foreach (var card in _cards)
            card.SceneObject.Destroy();
        _cards.Clear();

        foreach (var hash in service.GetMissionsHashes())
        {
            var card = _instantiator.InstantiateWithDependencies(CardTemplate, Transform);
            card.SetMission(service, hash);
            _cards.Add(card);
        }
    }

    public void UpdateCardsView() => UpdateCards(static _ => true);

    /// <summary>Scrolls to the first card whose reward can be claimed, and lets keys and pad begin there.</summary>
    public void ShowFirstRewardToClaim() => Show(_cards.Find(static card => card.IsReadyToClaim));

    /// <summary>Goes on from a card whose reward was claimed: to the next below it, or else to the first.</summary>
    public void ShowNextRewardToClaim(int claimedHash)
    {
        var claimed = _cards.FindIndex(card => card.MissionHash == claimedHash);
        var next = _cards.Skip(claimed + 1).Concat(_cards).FirstOrDefault(static card => card.IsReadyToClaim);
        if (next == null)
            return;

        Show(next);
        if (Host.Ui.ShowsFocus)
            Host.Ui.Focused = next.CardButton;
    }

    public void UpdateCardsViewByType(MissionType type) => UpdateCards(card => card.MissionType == type);

    public void UpdateCardsViewByHash(int hash) => UpdateCards(card => card.MissionHash == hash);

    private void Show(MissionCard? toClaim)
    {
        foreach (var card in _cards)
            card.CardButton.IsMain = card.CardButton.IsChosen = card == toClaim;
        if (toClaim == null)
            return;

        LayoutGroup.RebuildLayout(RectTransform);
        SceneObject.GetInParents<ScrollView>()?.Reveal(toClaim.RectTransform);
    }

    private void UpdateCards(Func<MissionCard, bool> isAffected)
    {
        foreach (var card in _cards.Where(isAffected))
            card.UpdateView();
    }
}
