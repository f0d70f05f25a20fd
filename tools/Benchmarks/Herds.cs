using Engine;
using Game;

namespace Benchmarks;

/// <summary>The lists of somebody who never lets a creature go.</summary>
static class Herds
{
    const int Creatures = 3000;

    internal static void Run()
    {
        Loop.Reset();
        Loop.Start();
        FullHome.Open(Creatures, player =>
        {
            player.IncubatorLevel = Define.MapMaxLevel;
            player.NestDatas = [.. Enumerable.Range(0, Breeding.MaxEggCount(player)).Select(i => new NestData
            {
                Id = i + 1, PositionIndex = i, NestLevel = i % 11, Slot1UnitId = 2 * i + 1, Slot2UnitId = 2 * i + 2,
                EggStatus = new EggStatus { Id = 100 + i, CreatedTime = TimeManager.CurrentTime.AddSeconds(i % 2 == 0 ? -5 : 600), UnitInfo = new UnitInfo() },
            })];
            player.IceBoxCount = Creatures;
            player.IceUnitDatas = [.. Enumerable.Range(0, Creatures).Select(i => new UnitInfo
            {
                Id = 10_000 + i, Name = $"Zor{i * 7919 % Creatures}", Growth = null, Tag = i % 8, Status = { Skin = Skin.GetRandomSkin() },
            })];
        });
        Loop.Advance(0.5);
        Managers.Global.LocalData.IceBoxSortType = (int)Define.IceBoxSortType.Name;
        Show<IceBox_Popup>("ice box");
        Show<AllUnit_Popup>("roster");
        Show<NestOverview_Popup>("all nests");
        Show<Collection_Skin_Popup>("album page of 210 skins");
    }

    static void Show<T>(string name) where T : UI_Popup
    {
        var ui = Managers.Game!.UI;
        T? popup = null;
        void Open()
        {
            popup = ui.ShowPopupUI<T>();
            Draw();
        }
        void Close()
        {
            ui.CloseAllPopupUI();
            Loop.Step(0);
        }
        Measure.Below($"{name}: open with {Creatures:N0} creatures", Measure.Time(Open, Close), 100);

        Open();
        Loop.Advance(0.5);
        var still = Measure.Time(Draw);
        var list = popup!.Object.GetAllInChildren<ScrollView>().First(list => list.Object.IsActive);
        var scrolling = Measure.Time(() =>
        {
            list.ContentPosition += new Vector2(0, 180);
            Draw();
        });
        Measure.Below($"{name}: what a frame of fast scrolling adds", Math.Max(0, scrolling - still), 8);
        Close();
    }

    static void Draw()
    {
        Loop.Step(1 / 60d);
        _ = Drawing.Quads.Length;
    }
}
