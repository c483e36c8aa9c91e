/*
 * Follows a player through a campaign of three chapters with 2, 1 and 3 races, six in all. The
 * progression service holds the current place and saves it through a stub backed by a dictionary;
 * the progress service, the waiter for wins and the map locks work from that progression and the
 * chapter sizes. A win takes two calls: OnRaceCompleted marks it, and ActualizeCurrentRaceNumber
 * moves on to the next race. Places count both chapters and races from 0.
 */
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.World;

namespace Slipline.Game.Tests.Modes;

public class CampaignTests
{
    private readonly EliminationRaceConfigProvider _races = new(
        Stub.Of<IStaticDataProvider>(static (_, _) => Campaign([2, 1, 3])),
        new DummyRemoteConfigService()
    );
    /// <summary>
    /// Plays the part of the save data: a value put in here before the first read lets a test start
    /// from a place of its choice.
    /// </summary>
    private readonly Dictionary<string, object> _saved = [];
    private readonly EliminationRaceProgressionService _progression;
    private readonly EliminationRaceChapterProgressService _progress;

    public CampaignTests()
    {
        // Write stores the value under its key and hands it back; any other member acts as a read
        // that falls back to its second argument.
        _progression = new(
            Stub.Of<ISecureSaveLoad>(
                (asked, with) =>
                    asked == nameof(ISaveLoad.Write)
                        ? _saved[(string)with[0]!] = with[1]!
                        : _saved.GetValueOrDefault((string)with[0]!, with[1]!)
            ),
            _races
        );
        _progress = new(_progression, _races);
    }

    [Fact]
    public void A_win_counts_once_the_race_has_been_left()
    {
        var raised = 0;
        _progression.onRaceCompleted += () => raised++;
        // No win is pending yet, so this call must neither move the place nor raise the event.
        _progression.ActualizeCurrentRaceNumber();
        // Reporting the same race twice makes one win, and until the race is left neither the
        // place nor the event shows it.
        _progression.OnRaceCompleted();
        _progression.OnRaceCompleted();
        Assert.Equal(new RaceNumber(0, 0), _progression.GetCurrentRaceNumber());
        Assert.Equal(0, raised);

        // The first call uses up the pending win, moving the place by one and raising the event;
        // the second finds nothing left to do.
        _progression.ActualizeCurrentRaceNumber();
        _progression.ActualizeCurrentRaceNumber();
        Assert.Equal(new RaceNumber(0, 1), _progression.GetCurrentRaceNumber());
        Assert.Equal(1, raised);
    }

    [Fact]
    public void Races_are_won_in_order_until_none_is_left()
    {
        var places = new List<RaceNumber>();
        for (var won = 0; won < 6; won++)
        {
            Assert.Equal(won, _progress.GetCompletedRacesCount());
            Assert.False(_progress.IsAllRacesCompleted());
            places.Add(_progression.GetCurrentRaceNumber());
            Win();
        }
        Assert.Equal([new(0, 0), new(0, 1), new(1, 0), new(2, 0), new(2, 1), new(2, 2)], places);
        // This seventh win has no race to count for. The place must be (3, 0), one chapter past
        // the last, and the count must stay at 6 so that progress does not exceed 1.
        Win();
        Assert.Equal(new RaceNumber(3, 0), _progression.GetCurrentRaceNumber());
        Assert.True(_progress.IsAllRacesCompleted());
        Assert.Equal(
            (6, 6, 1f, 1f),
            (
                _progress.GetCompletedRacesCount(),
                _progress.GetTotalRacesCount(),
                _progress.GetTotalProgress01(),
                _progress.GetChapterProgress01()
            )
        );
        Assert.Null(_races.FindRaceConfig(_progression.GetCurrentRaceNumber()));
    }

    [Fact]
    public void A_saved_place_past_the_end_of_its_chapter_leads_to_the_next_chapter()
    {
        // Chapter 0 has two races, so an index of 2 or more lies past its end. With the largest
        // int, adding one to the index would overflow.
        _saved["el.rc.cmpg"] = new RaceNumber(0, int.MaxValue);
        Assert.Equal(new RaceNumber(1, 0), _progression.GetCurrentRaceNumber());
    }

    [Fact]
    public void Waiting_for_a_number_of_wins_ends_with_the_last_of_them()
    {
        Win();
        // Wins from before the wait began count too: one win completes a wait for 1, and a wait
        // for 3 needs only two more. The fourth win must not resume it a second time.
        Assert.True(new WaitForCompleteCampaignRacesForNTimes(_progression, _progress, 1).IsCompleted);
        var goneOn = 0;
        new WaitForCompleteCampaignRacesForNTimes(_progression, _progress, 3).OnCompleted(() => goneOn++);
        Win();
        Assert.Equal(0, goneOn);
        Win();
        Win();
        Assert.Equal(1, goneOn);
    }

    [Fact]
    public void A_map_opens_when_its_chapter_is_done()
    {
        var locks = new RaceMapUnlockStatusService(_progression, _races);
        var map = Stub.Of<IRaceMap>(
            static (_, _) =>
                new RaceMapUICardConfigEntity
                {
                    MapName = "bay",
                    LockStatus = RaceMapLockStatus.LockedByCampaign,
                    LockedByCampaignIndex = 1,
                }
        );
        // Index 1 is the second chapter, and the map needs the races up to its end: 2 + 1 = 3. The
        // tier comes from the same chapter, whose index Campaign casts to CarTierLevel.
        Assert.Equal(3, locks.GetRacesToUnlockMap(map));
        Assert.Equal(CarTierLevel.Level2, locks.GetCampaignCarTierLevelToUnlockMap(map));
        for (var won = 0; won < 3; won++)
        {
            // The check comes before the win, so the map must still be locked with two of the
            // three races won.
            Assert.Equal(RaceMapLockStatus.LockedByCampaign, locks.GetUnlockStatus(map));
            Win();
        }
        Assert.Equal(RaceMapLockStatus.Unlocked, locks.GetUnlockStatus(map));
    }

    /// <summary>
    /// From 0 upwards the factor falls from 0.9 to 0.8, and below 0 it rises from 1 to 1.1. A
    /// difference of 50 is half the way: 0.9 - 0.05 = 0.85, or 1 + 0.05 = 1.05 for -50. Far beyond
    /// 100 the end values hold. Zero belongs to the first side, so the factor jumps there.
    /// </summary>
    [Theory]
    [InlineData(0, 0.9)]
    [InlineData(50, 0.85)]
    [InlineData(500, 0.8)]
    [InlineData(-50, 1.05)]
    [InlineData(-500, 1.1)]
    public void Opponents_are_weaker_for_a_player_with_more_points(float difference, float expected) =>
        Assert.Equal(expected, new PpRange(0.8f, 0.9f, 1, 1.1f).Evaluate(difference / 100), 0.001f);

    private void Win()
    {
        // The order matters, because the place moves only if a completed race is already pending.
        _progression.OnRaceCompleted();
        _progression.ActualizeCurrentRaceNumber();
    }

    /// <summary>
    /// Builds a single campaign variant with one chapter for each number in the array. Repeat fills
    /// a chapter with one and the same race config, so its races differ only by their place.
    /// </summary>
    private static EliminationRaceModeConfigEntity Campaign(int[] racesByChapter)
    {
        var nothing = new CurrencyRewardConfigEntity(CurrencyType.undefined, 0, []);
        return new()
        {
            CheckpointTemplateAddress = "",
            FinishTemplateAddress = "",
            BotAIBalanceConfigs = [],
            AbVariants =
            [
                new([
                    .. racesByChapter.Select(
                        (races, chapter) =>
                            new ChapterConfigEntity(
                                "bay",
                                (CarTierLevel)chapter,
                                [],
                                [
                                    .. Enumerable.Repeat(
                                        new RaceConfigEntity
                                        {
                                            PlayerTargetPp = 100,
                                            SplineSpawnOffset = 0,
                                            EliminationDistances = [],
                                            WinReward = nothing,
                                            LoseReward = nothing,
                                        },
                                        races
                                    ),
                                ]
                            )
                    ),
                ]),
            ],
        };
    }
}
