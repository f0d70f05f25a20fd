using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Server;

/// <summary>What players ask about things on their field.</summary>
public static class FieldQueries
{
    static readonly JsonSerializerSettings _rules = new() { Converters = { new StringEnumConverter() } };

    static readonly Dictionary<Type, Func<Field, DataRequestUnion, DataResponseUnion>> _all = new()
    {
        [typeof(GatheringNodeDataRequest)] = (field, request) => new GatheringNodeDataResponse
        {
            // One that has just been emptied has nothing left.
            GatheringNodeComponentData = field.Find(((GatheringNodeDataRequest)request).NodeEntityId)?.Kind as GatheringNodeComponentData
                ?? new() { EntityId = ((GatheringNodeDataRequest)request).NodeEntityId },
        },
        [typeof(TribePropertiesRequest)] = (_, _) =>
            new TribePropertiesResponse { TribePropertyJson = JsonConvert.SerializeObject(DataRepository.Instance.TribeData, _rules) },
        [typeof(ScarecrowResultRequest)] = (field, request) => new ScarecrowResultResponse
        {
            ScarecrowResult = field.Find(((ScarecrowResultRequest)request).ScarecrowEntityId)?.Notes.Result
                ?? new() { ScarecrowEntityId = ((ScarecrowResultRequest)request).ScarecrowEntityId },
        },
        [typeof(BossDamageRequest)] = (field, request) =>
            new BossDamageResponse { UserDamages = FieldBosses.Show(field, field.Find(((BossDamageRequest)request).BossEntityId)) },
    };

    public static DataResponseUnion Answer(Field field, DataRequestUnion request) => _all[request.GetType()](field, request);
}
