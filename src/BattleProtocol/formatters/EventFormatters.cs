/*
 * Binds the event point record and the message that announces its changes to the shared
 * RecordFormatter.
 */
using Zorvik.Tribe.Battle;
using R = Zorvik.Tribe.Battle.Shared.Models.Event;

namespace MessagePack.Formatters.Zorvik.Tribe.Battle.Shared.Models.Event;

public sealed class EventUserPointFormatter : RecordFormatter<R.EventUserPoint>;
public sealed class EventUserUpdateMessageFormatter : RecordFormatter<R.EventUserUpdateMessage>;
