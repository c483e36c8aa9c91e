using Slipline.Engine.Saving;
using Slipline.Game.Garage;

namespace Slipline.Game.Tests.Garage;

public class SkinCollectionTests
{
    private const int Default = 7,
        Other = 9,
        Foreign = 99;

    private readonly ValueStore _values = new();
    private readonly List<string> _events = [];

    [Fact]
    public void Unlocked_skins_are_saved_beside_the_first_one()
    {
        var skins = Open();
        Assert.True(skins.IsSkinUnlockedByHash(Default));
        Assert.False(_values.Has("owned"));

        Assert.True(skins.TryForceUnlockSkinByHash(Other));
        Assert.False(skins.TryForceUnlockSkinByHash(Other));
        Assert.False(skins.TryForceUnlockSkinByHash(Foreign));
        Assert.Equal(["unlocked 9"], _events);
        Assert.Equal([Default, Other], Open().GetUnlockedSkinHashes());
    }

    [Theory]
    [InlineData(new[] { Other, Foreign, Default }, new[] { Other, Default })]
    [InlineData(new[] { Foreign, Other }, new[] { Other, Default })]
    public void A_repaired_list_keeps_its_order_and_has_the_skin_that_every_player_owns(int[] saved, int[] repaired)
    {
        new SecureSaveLoad(_values, new DefaultJsonParser()).SetArray("owned", saved);
        Assert.Equal(repaired, Open().GetUnlockedSkinHashes());
    }

    [Fact]
    public void Skins_that_left_the_game_are_forgotten()
    {
        var skins = Open();
        skins.TryAddUnlockedSkinByHash(Foreign);
        skins.TrySaveSelectedSkinByHash(Foreign);
        skins = Open();
        Assert.Equal([Default], skins.GetUnlockedSkinHashes());
        Assert.Equal(Default, skins.GetSelectedSkinHash());
    }

    [Theory]
    [InlineData(Other, Other, true, Other, new string[0])] // buying what is tried on changes nothing to see
    [InlineData(Other, Default, true, Default, new[] { "selected 7" })]
    [InlineData(Foreign, Foreign, false, Foreign, new string[0])]
    [InlineData(null, Default, false, Default, new string[0])]
    [InlineData(null, Other, true, Other, new[] { "selected 9" })]
    public void Selecting_a_skin_ends_the_preview(int? tried, int chosen, bool isSaved, int shown, string[] events)
    {
        var skins = Open();
        skins.TryAddUnlockedSkinByHash(Other);
        if (tried is { } hash)
            skins.RequestTrySkinByHash(hash);
        _events.Clear();
        Assert.Equal(isSaved, skins.TrySaveSelectedSkinByHash(chosen));
        Assert.Equal(shown, skins.GetSelectedSkinHash());
        Assert.Equal(isSaved || tried == null, !skins.IsRequestedTrySkin());
        Assert.Equal(events, _events);
    }

    [Fact]
    public void A_preview_is_reported_only_when_another_skin_is_shown()
    {
        var skins = Open();
        Assert.True(skins.RequestTrySkinByHash(Default));
        skins.RequestResetSkinToActual();
        skins.RequestTrySkinByHash(Other);
        skins.RequestResetSkinToActual();
        Assert.Equal(["selected 9", "selected 7"], _events);
    }

    private Skins Open()
    {
        var skins = new Skins(_values);
        skins.SkinUnlocked += hash => _events.Add($"unlocked {hash}");
        skins.SkinSelected += hash => _events.Add($"selected {hash}");
        skins.Initialize();
        return skins;
    }

    private sealed record Skin(int SkinHash) : IHashableSkinConfigEntity;

    private sealed class Skins(ValueStore values)
        : SkinControllerSelectionImpl<Skin>(
            new SecureSaveLoad(values, new DefaultJsonParser()),
            new ReleaseGameLogger(),
            new PlatformRandomService()
        )
    {
        private static readonly List<Skin> All = [new(Default), new(Other)];

        protected override string UnlockedSkinsDataKey => "owned";
        protected override string CurrentSkinDataKey => "selected";
        protected override bool HasDefaultSkinHash => true;
        protected override int DefaultSkinHash => Default;

        protected override List<ISkinUnlocker> CreateSkinUnlockers() => [new Gift(this)];

        protected override List<Skin> CreateAllSkinSettings() => All;

        public override int FindSkinIndexByHash(int skinHash) => All.FindIndex(skin => skin.SkinHash == skinHash);

        public override int FindSkinHashAtIndex(int skinIndex) => All[skinIndex].SkinHash;

        private sealed class Gift(Skins skins) : ISkinUnlocker
        {
            public void Initialize() { }

            public bool ContainsSkinByHash(int skinHash) => skins.HasSkinWithHash(skinHash);

            public bool TryForceUnlockSkinByHash(int skinHash) => skins.TryAddUnlockedSkinByHash(skinHash);
        }
    }
}
