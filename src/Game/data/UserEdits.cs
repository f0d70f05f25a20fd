using Changed = Game.GameObserverType.Data;

namespace Game;

/// <summary>
/// Changes made here after a request has succeeded whose reply leaves the lists out. Each tells the bus like a reply would.
/// </summary>
public static class UserEdits
{
    extension(User user)
    {
        public void AddUnit(UnitInfo unitInfo)
        {
            user.UnitDatas.Add(unitInfo);
            Announce(Changed.UnitDatas);
        }

        public void RemoveUnit(UnitInfo unitInfo)
        {
            user.UnitDatas.Remove(unitInfo);
            Announce(Changed.UnitDatas);
        }

        public void RemoveUnits(int[] ids)
        {
            user.UnitDatas.RemoveAll(unit => ids.Contains(unit.Id));
            Announce(Changed.UnitDatas);
        }

        public void ReviveUnit(UnitInfo unitInfo)
        {
            user.UnitDatas.Add(unitInfo);
            user.DeadUnitDatas.Remove(unitInfo);
            Announce(Changed.UnitDatas, Changed.DeadUnitDatas);
        }

        /// <summary>Each creature goes to the place in the ice box that stands at the same position of the second list.</summary>
        public void FreezeUnit(List<UnitInfo> unitInfos, List<int> index)
        {
            foreach (var (unit, place) in unitInfos.Zip(index))
            {
                user.UnitDatas.Remove(unit);
                user.IceUnitDatas[place] = unit;
                Ice.Freeze(unit, TimeManager.CurrentTime);
            }
            Announce(Changed.UnitDatas, Changed.IceUnitDatas);
        }

        public void MeltUnit(List<UnitInfo> unitInfos, List<int> index)
        {
            foreach (var (unit, place) in unitInfos.Zip(index))
            {
                user.UnitDatas.Add(unit);
                user.IceUnitDatas[place] = null;
                Ice.Thaw(unit, TimeManager.CurrentTime);
            }
            Announce(Changed.UnitDatas, Changed.IceUnitDatas);
        }

        public void AddNest(NestData nestData)
        {
            user.NestDatas.Add(nestData);
            GameObserver.Call(Changed.NestDatas);
        }
    }

    extension(Map map)
    {
        public void RemoveReturnData(int id)
        {
            map.ReturnData.RemoveAll(trip => trip.GroupId == id);
            GameObserver.Call(Changed.Map);
        }
    }

    static void Announce(params Changed[] lists)
    {
        foreach (var list in lists) GameObserver.Call(list);
        GameObserver.Call(Changed.ON_UPDATE);
    }
}
