// The windows of the start know the binding of views and records by names of their own. It is the same.
global using M_AIViewBase = Valley.Client.AViewBase;
global using M_AIViewContrlBase = Valley.Client.AViewContrlBase;
global using M_BindModel = Valley.Client.BindModel;
global using M_ComponentAttribute = Valley.Client.ComponentAttribute;
global using M_ComponentType = Valley.Client.ComponentType;
global using M_CustomField = Valley.Client.CustomField;
global using M_IView = Valley.Client.IView;
global using M_IViewControl = Valley.Client.IViewControl;
global using M_MVCBind = Valley.Client.MVCBind;
global using M_MvcWarpper = Valley.Client.MvcWarpper;
global using M_UITools_AutoSetTranformValueByData = Valley.Client.UITools_Data2UIValue;
